// Lit, unlit and glowing sprites side by side in one draw. What is behind the point of the layer's number tells them apart:
// a quarter where the lamps shine on a sprite, a half where it adds to what is behind it.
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
