// In a browser the bundler adds an imported style sheet to the page.
declare module '*.css';
