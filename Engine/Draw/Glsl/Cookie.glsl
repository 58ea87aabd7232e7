// A light in the shape of a picture, added to the others.
#shader Cookie
#pass sum
vec4 paint() { return vec4(picture().rgb * tint.rgb, 0.0); }
