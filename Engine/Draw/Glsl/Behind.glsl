// What was drawn before the sorting layer "Haze" began, in linear light.
uniform sampler2D _Behind;

// This pixel's place on the screen, 0..1 in both directions.
vec2 onScreen() { return gl_FragCoord.xy * size.zw; }
vec3 behind(vec2 screen) { return texture(_Behind, screen).rgb; }
