// Ground that no lamp reaches: its colour holds the light already. At night it glows faintly, less the deeper it lies.
#include Weave

uniform vec4 _Glow = vec4(0, 0, 0, 1);
uniform float _Depth = 180;
uniform float _Patch = 0.5;
uniform float _GroundY = 0;

vec4 paint() {
    vec4 c = picture();
    vec2 at = floor(spot) + 0.5;
    float near = clamp(1.0 + (at.y - _GroundY) / _Depth, 0.0, 1.0);
    float patches = 1.0 + _Patch * (2.0 * hills(at / vec2(90, 34)) - 1.0);
    return vec4(c.rgb * (tint.rgb + 0.5 * _Glow.rgb * near * near * patches), c.a * tint.a);
}
