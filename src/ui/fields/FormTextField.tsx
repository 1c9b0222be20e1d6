import {
  type ComponentType,
  type Ref,
  type RefObject,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { InfoText } from '../typography';
import { ErrorAnchor } from './ErrorAnchor';
import { type FieldValue, FormField, type FormFieldProps, isBlank } from './FormField';
import { TextField, type TextFieldProps } from './TextField';

/** What every input can do for its field. */
export type FieldHandle = { focus(): void; blur(): void };

type OwnProps<Value> = Pick<
  FormFieldProps,
  | 'label'
  | 'icon'
  | 'rightIcon'
  | 'rightContent'
  | 'rounded'
  | 'borderColor'
  | 'largeField'
  | 'clearButtonMode'
  | 'onTextClear'
  | 'style'
> & {
  value?: Value;
  onChangeValue?: (value: Value) => void;
  /** Draws the red border, unless the field is empty. */
  invalid?: boolean;
  /** Stands below the field, in place of the help text. */
  validationError?: string;
  helpText?: string;
  /** Called before the input is focused. */
  onPress?: (event: GestureResponderEvent) => void;
  /** Called for every touch. Opens the picker of a field that can't be typed in. */
  onTouchStart?: (event: GestureResponderEvent) => void;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** Scrolls until the focused field stands near the top. */
  autoScrollRef?: RefObject<ScrollView | null>;
  /** How far below the top it stands then. */
  autoScrollOffset?: number;
  /** The system filled in a whole text at once. */
  onAutoComplete?: (text: string) => void;
  /** Another input than the one for text. */
  field?: ComponentType<never>;
  inputRef?: Ref<FieldHandle>;
  /** "none": a press on the frame doesn't focus the input either. */
  fieldPointerEvents?: ViewStyle['pointerEvents'];
  /** Draws a field that can't be edited faintly. */
  dimWhenDisabled?: boolean;
};

export type BasicFormFieldProps<Value extends FieldValue = string> = OwnProps<Value> &
  Omit<TextFieldProps, keyof OwnProps<Value> | 'ref'>;

/** A labelled field of a form. It shows what the form says of it and checks nothing by itself. */
export function BasicFormField<Value extends FieldValue = string>({
  label,
  icon,
  rightIcon,
  rightContent,
  rounded,
  borderColor,
  largeField,
  clearButtonMode,
  onTextClear,
  style,
  value,
  placeholder,
  onChangeValue,
  editable,
  invalid,
  validationError,
  helpText,
  onPress,
  onTouchStart,
  containerStyle,
  inputStyle,
  autoScrollRef,
  autoScrollOffset = 100,
  onAutoComplete,
  onKeyPress,
  onFocus,
  onBlur,
  onEndEditing,
  field = TextField,
  inputRef,
  fieldPointerEvents,
  dimWhenDisabled = true,
  ...given
}: BasicFormFieldProps<Value>) {
  const [isFocused, setFocused] = useState(false);
  const container = useRef<View>(null);
  const input = useRef<TextInput>(null);
  useImperativeHandle(inputRef, () => input.current as FieldHandle, []);

  // The value of another input than the one for text is between that input and the caller.
  const Input = field as unknown as ComponentType<TextFieldProps>;
  const content = { value, onChangeValue } as Pick<TextFieldProps, 'value' | 'onChangeValue'>;

  const isDisabled = editable === false;
  const opensPicker = isDisabled && Boolean(onPress || onTouchStart);
  // The input bears the label as its name. But Android reads a value in place of the name.
  const ownId = useId();
  const labelId = Platform.OS === 'android' && !opensPicker ? ownId : undefined;
  const isInvalid = (invalid && !isBlank(value)) || Boolean(validationError);

  const press = (event: GestureResponderEvent) => {
    if (opensPicker) onTouchStart?.(event);
    onPress?.(event);
    if (!isDisabled && fieldPointerEvents !== 'none') input.current?.focus();
  };

  const bringIntoView = () => {
    const scroller = autoScrollRef?.current as (ScrollView & Untyped) | null | undefined;
    const page = scroller?.getInnerViewRef();
    if (!page) return;
    container.current?.measureLayout(page, (_, top) => {
      setTimeout(
        () => scroller?.scrollTo({ x: 0, y: top - autoScrollOffset, animated: true }),
        200,
      );
    });
  };

  return (
    <View
      ref={container}
      aria-disabled={isDisabled && dimWhenDisabled}
      style={[
        isFocused ? styles.focused : styles.unfocused,
        isDisabled && dimWhenDisabled && styles.dimmed,
        containerStyle,
      ]}
    >
      <FormField
        {...{ label, value, placeholder, icon, rightIcon, rightContent, rounded, borderColor }}
        {...{ labelId, largeField, clearButtonMode, style }}
        focused={isFocused}
        showBorder={isFocused}
        invalid={isInvalid}
        onPress={press}
        onTouchStart={opensPicker ? undefined : onTouchStart}
        onTextClear={() => {
          onTextClear?.();
          onChangeValue?.('' as Value);
          // The button goes away, and with it the keyboard's place on the page.
          if (Platform.OS === 'web') input.current?.focus();
        }}
      >
        <Input
          accessibilityLabel={label}
          accessibilityLabelledBy={labelId}
          aria-invalid={isInvalid}
          {...given}
          {...content}
          ref={input}
          placeholder={placeholder}
          editable={editable}
          // On a phone the input keeps a press to itself. In a browser it reaches the frame.
          onPress={onPress}
          {...(opensPicker && { tabIndex: -1, 'aria-hidden': true })}
          onKeyPress={(event) => {
            const { key } = event.nativeEvent;
            if (isWholeText(key)) onAutoComplete?.(key);
            onKeyPress?.(event);
          }}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
            bringIntoView();
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          onEndEditing={(event) => {
            setFocused(false);
            onEndEditing?.(event);
          }}
          style={[
            largeField && styles.fromTop,
            inputStyle,
            { pointerEvents: isDisabled ? 'none' : fieldPointerEvents },
          ]}
        />
        {opensPicker && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={[label ?? placeholder, textOf(value)].filter(Boolean).join(', ')}
            onPress={press}
            style={styles.opener}
          />
        )}
      </FormField>
      {validationError ? (
        <ErrorAnchor>{validationError}</ErrorAnchor>
      ) : (
        helpText && (
          <InfoText color="placeholderColor" style={styles.help}>
            {helpText}
          </InfoText>
        )
      )}
    </View>
  );
}

/** What the scroll view's types leave out. */
type Untyped = { getInnerViewRef(): View | null };

/** Phones report a text that was filled in as one key. Browsers give the other keys long names. */
const isWholeText = (key: string) =>
  Platform.OS !== 'web' && key.length > 1 && key !== 'Backspace' && key !== 'Enter';

const textOf = (value?: FieldValue) => (typeof value === 'string' ? value : undefined);

type FormTextFieldProps = Omit<BasicFormFieldProps, 'inputRef'> & {
  ref?: Ref<FieldHandle>;
  autoCompleteType?: TextFieldProps['autoComplete'];
};

/** The text field of all forms. */
export const FormTextField = ({ ref, autoCompleteType, ...field }: FormTextFieldProps) => (
  <BasicFormField autoComplete={autoCompleteType} {...field} inputRef={ref} />
);

const styles = StyleSheet.create({
  // The border grows outwards, so that the field stays where it is.
  focused: { marginVertical: 1 },
  unfocused: { padding: 1 },
  dimmed: { opacity: 0.5 },
  // Android writes in the middle otherwise.
  fromTop: { verticalAlign: 'top' },
  opener: { ...StyleSheet.absoluteFill, borderRadius: 11 },
  help: { marginTop: 9, marginLeft: 5, lineHeight: 18 },
});
