// Reads a picture and the light in one program.
#include Light

#pass premultiplied
vec4 paint() { return vec4(texture(_MainTex, uv).rgb * light(), 1.0); }
