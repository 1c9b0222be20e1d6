import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { config } from '@/core/config';
import { updateEnvOverrides } from '@/core/configOverrides';
import { NavigationRef } from '@/core/navigation';
import { clearUserData } from '@/domain/member/clearUserData';
import { useUser } from '@/domain/member/useUser';
import { restart } from '@/platform/system/restart';
import { Button } from '@/ui/buttons/Button';
import { DropdownSelector } from '@/ui/fields/DropdownSelector';
import { FormTextField } from '@/ui/fields/FormTextField';
import { useTextInput } from '@/ui/fields/formInput';
import { CrossIcon } from '@/ui/icons';
import { ScrollView } from '@/ui/layout/flex';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Title } from '@/ui/typography';
import { customPreset, defaultPreset, type Preset, presets } from './networkPresets';

const asTyped = {
  autoCompleteType: 'off',
  autoCorrect: false,
  textContentType: 'none',
} as const;

/** Points a build at another backend and picture account. For developers and testers. */
export function NetworkConfigScreen() {
  const { fontColor, tileColor, backgroundColor } = useTheme();
  const user = useUser();
  const [preset] = useState(defaultPreset);
  const endpoint = useTextInput(config.BACKEND_ENDPOINT);
  const id = useTextInput(config.CLOUDINARY_ID);
  const uploadPreset = useTextInput(config.CLOUDINARY_PRESET);
  const project = useTextInput(config.CLOUDINARY_CLOUD_NAME);
  const version = useTextInput(config.VERSION_OVERRIDE);

  const setPreset = ({ value, overrides }: Preset) => {
    if (value === 'custom') {
      endpoint.onChangeValue(customPreset.BACKEND_ENDPOINT);
      id.onChangeValue(customPreset.CLOUDINARY_ID);
      uploadPreset.onChangeValue(customPreset.CLOUDINARY_PRESET);
      project.onChangeValue(customPreset.CLOUDINARY_CLOUD_NAME);
      return;
    }
    user?.logout();
    updateEnvOverrides(overrides);
    startOver();
  };

  const close = () => {
    updateEnvOverrides({
      BACKEND_ENDPOINT: endpoint.valueRef.current,
      CLOUDINARY_ID: id.valueRef.current,
      CLOUDINARY_PRESET: uploadPreset.valueRef.current,
      CLOUDINARY_CLOUD_NAME: project.valueRef.current,
      VERSION_OVERRIDE: version.valueRef.current,
    });
    startOver();
  };

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Save and close"
        onPress={close}
        style={styles.header}
      >
        <Title>Network Config</Title>
        <CrossIcon height={ResponsiveSize(16)} fill={fontColor} />
      </Touchable>
      <ScrollView keyboardShouldPersistTaps="handled" style={{ backgroundColor: tileColor }}>
        <View style={styles.card}>
          <DropdownSelector label="Presets" options={presets} value={preset} onChange={setPreset} />
          <FormTextField label="Backend Endpoint" {...endpoint} {...asTyped} />
          <FormTextField label="Cloudinary ID" {...id} {...asTyped} />
          <FormTextField label="Cloudinary Preset" {...uploadPreset} {...asTyped} />
          <FormTextField label="Cloudinary Project" {...project} {...asTyped} />
          <FormTextField label="App Version Override" {...version} {...asTyped} />
          <Button label="Clear Overrides" onPress={clearOverrides} />
        </View>
      </ScrollView>
    </View>
  );
}

const startOver = () =>
  NavigationRef.current?.reset({
    routes: [{ name: 'Loading', params: { forceUpdateCache: true } }],
  });

async function clearOverrides() {
  updateEnvOverrides({});
  await clearUserData();
  restart();
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: 48 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.screenPadding,
  },
  card: { gap: 16, padding: spacing.screenPadding },
});
