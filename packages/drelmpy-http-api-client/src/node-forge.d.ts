/** The library's parts add themselves to this object. */
declare module 'node-forge/lib/forge' {
  export * from 'node-forge';
}
declare module 'node-forge/lib/pem';
declare module 'node-forge/lib/rsa';
