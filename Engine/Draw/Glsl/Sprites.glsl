// Lit, unlit and glowing sprites side by side in one draw. The fraction of the layer's number tells them apart: 0.25 for a sprite
// that lamps shine on, 0.5 for one that adds its light to what is behind it.
#shader Sprites
#include Light

#vertex
flat out vec2 kind;
void move() { kind = vec2(equal(fract(channel0.zz), vec2(0.25, 0.5))); }

#fragment
flat in vec2 kind;

vec4 mixed(vec4 c) { return vec4(c.rgb * c.a, c.a - c.a * kind.y); }

// The light is in their colours already.
#pass premultiplied
vec4 paint() { return mixed(picture() * tint); }

#pass premultiplied
vec4 paint() {
    vec4 c = picture() * tint;
    return mixed(vec4(c.rgb * mix(vec3(1.0), light(), kind.x), c.a));
}

// For shapes: what has this alpha is no longer there.
#pass premultiplied
uniform float _GoneAlpha;

vec4 paint() {
    vec4 c = picture();
    return mixed(abs(c.a - _GoneAlpha) < 0.001 ? vec4(0.0) : c * tint);
}
