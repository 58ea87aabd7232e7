// What was drawn before the sorting layer "Haze" began, in linear light.
uniform sampler2D _Behind;

vec3 behind(vec2 screen) { return texture(_Behind, screen).rgb; }
