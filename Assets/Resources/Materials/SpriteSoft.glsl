// Glows and smoke. The switch goes from covering what is behind to adding to it.
uniform float _Add = 0;

#pass premultiplied
vec4 paint() {
    vec4 c = picture() * tint;
    return vec4(c.rgb * c.a, c.a * (1.0 - _Add));
}
