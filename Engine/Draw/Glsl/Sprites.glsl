// Lit and unlit sprites side by side in one draw: the layer's number carries a quarter where the lamps shine on a sprite.
#shader Sprites
#include Light

vec4 paint() {
    vec4 c = picture() * tint;
    return fract(vertexUv.z) > 0.1 ? vec4(c.rgb * light(), c.a) : c;
}
