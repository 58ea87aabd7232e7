// A camera's picture in the interface: its own alpha means nothing there.
vec4 paint() { return vec4(picture().rgb * tint.rgb, tint.a); }
