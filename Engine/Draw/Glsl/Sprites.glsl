// Lit, unlit and glowing sprites side by side in one draw. What is behind the point of the layer's number tells them apart:
// a quarter where the lamps shine on a sprite, a half where it adds to what is behind it.
#shader Sprites
#include Light

vec4 mixed(vec4 c) { return vec4(c.rgb * c.a, fract(vertexUv.z) > 0.4 ? 0.0 : c.a); }

// The light is in their colours already.
#pass premultiplied
vec4 paint() { return mixed(picture() * tint); }

#pass premultiplied
vec4 paint() {
    vec4 c = picture() * tint;
    return mixed(vec4(abs(fract(vertexUv.z) - 0.25) < 0.1 ? c.rgb * light() : c.rgb, c.a));
}
