// The shape of a picture in white: the flash of a hit.
vec4 paint() { return vec4(1.0, 1.0, 1.0, picture().a * tint.a); }
