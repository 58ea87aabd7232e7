// A crystal of the salt den. The creature's juice stains its foot and climbs it in veins that shine by themselves.
#include Light
#include LitFrom
#include Salt

uniform vec4 _Root = vec4(0);             // in the world
uniform vec4 _Axis = vec4(0, 1, 0, 0);
uniform float _Len = 1;
uniform float _Phase = 0;                 // 0..1: when it glints
uniform float _Front = 0;                 // 1 for a white one, which stands before the creature
uniform float _Fill = 0;                  // pixels up to which the juice stands
uniform float _Glow = 0;                  // 0..1: how near the creature is
uniform float _Clock = 0;

// Seconds between two glints, and pixels a second at which one runs up.
const float GLINT_EVERY = 9.0, GLINT_SPEED = 170.0;

// Pixels between two throbs in the veins, and how many pass in a second.
const float THROB_LEN = 90.0, THROB_HZ = 0.7;

vec4 paint() {
    vec4 glass = picture();
    if (glass.a == 0.0) discard;
    vec2 off = floor(spot) + 0.5 - _Root.xy;
    float along = dot(off, _Axis.xy), across = dot(off, vec2(_Axis.y, -_Axis.x));
    float bright = pow(luma(glass.rgb), 1.0 / 2.2), aside = abs(across) / (_Len * 0.09 + 2.0);
    vec3 around = lit();
    if (bright < mix(0.11, 0.2, _Front)) return vec4(glass.rgb * around, 1.0) * tint;

    float wet = _Fill < 4.0 ? -1.0 : 1.0 - along / _Fill;
    if (_Front < 0.5 && _Len > 60.0 && wet > aside * 0.35) {
        float vein = border(vec2(across / 9.0 + wander(along * 0.13, 1.0) * 0.35, along / 42.0) + _Phase * 40.0);
        float throb = pow(0.5 + 0.5 * sin(2.0 * PI * (along / THROB_LEN - _Clock * THROB_HZ)), 6.0);
        if (vein < 0.035 + wet * 0.09) return vec4(colourOf(THROAT[stepOf(min(3.0 + wet * 2.0 + throb * 1.6, 5.0))]), 1.0) * tint;
    }
    if (wet > 0.56 + aside * 0.12 + wander(across * 0.5, 2.0) * 0.14) {
        vec3 stain = colourOf(FLUSH[stepOf(max(bright * 6.6 + 0.8 - _Front * 0.9, 1.0))]);
        return vec4(stain * max(around, vec3(0.55 * _Glow)), 1.0) * tint;
    }

    float glint = abs(along + across * 1.4 - mod(_Clock + _Phase * GLINT_EVERY, GLINT_EVERY) * GLINT_SPEED + 30.0);
    vec3 shade = glint < 2.0 || abs(glint - 5.5) < 0.7 ? mix(glass.rgb, vec3(1.0), 0.45 * bright) : glass.rgb;

    // The creature's light lies in the glass, and fades with the height.
    float inner = floor(_Glow * max(1.0 - along / (_Len * 1.1), 0.0) * 4.0) / 4.0;
    return vec4(shade * max(around, vec3(0.75, 0.13, 0.36) * inner), 1.0) * tint;
}
