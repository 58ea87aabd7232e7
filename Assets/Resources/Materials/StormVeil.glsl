// Sheets of murk that a storm drives past before everything else: torn cloths with gaps between them, in few woven tones.
#cells world
#include Weave

uniform sampler2D _NoiseTex;
uniform float _T;
uniform vec4 _Color = vec4(1);

// What a hurricane fills the air with, as shown.
uniform vec4 _StormAir;

// By night even sand is blue, and lamps stand out in it.
uniform float _Daylight = 1;
const vec3 NIGHT_MURK = vec3(0.75, 1.0, 2.1);

// How far a wave of murk has come, and what hangs in the air without one.
uniform float _Murk, _Base = 0.4;

// Size of a cloth, how far it is stretched along the wind, how torn it is; then drift, churn, and the place in the noise.
uniform vec4 _Shape = vec4(170, 1.6, 0.5, 0), _Flow;

float cloth(vec2 at) { return texture(_NoiseTex, at).r; }

vec4 paint() {
    vec2 cell = floor(spot);

    // It blows in front of the cut through the ground, not in it.
    if (cell.y < -8.0) return vec4(0.0);

    // The wind combs it: each row is carried a little further than the next, so that the cloths have no round ends.
    float row = floor(cell.y / 2.0), comb = 34.0 * fract(row * 0.618034) * fract(row * 0.381);
    vec2 there = vec2(cell.x + comb - _Flow.x, cell.y * _Shape.y * 1.5) / (_Shape.x * 8.0) + _Flow.z * vec2(0.173, 0.311);
    float turn = _T * _Flow.y * 0.1, bend = cloth(there * 0.6 + turn) - 0.5, ahead = _Flow.x / (_Shape.x * 10.0);
    float torn = 0.5 * cloth(there + vec2(0.3, 0.12) * bend) + 0.3 * cloth(vec2(there.x * 2.1 - ahead, there.y * 3.3) - turn)
        + 0.2 * cloth(vec2(there.x * 4.7 - 2.0 * ahead, there.y * 9.1) + bend * 0.2);
    float thick = mix(1.0, smoothstep(0.42, 0.62, torn) * 1.15, min(1.3 * _Shape.z, 1.0)) * mix(_Base, 1.0, _Murk);

    // It passes over the heads of those who walk.
    thick *= 0.72 * clamp(1.0 + cell.y / 8.0, 0.0, 1.0) + 0.28 * smoothstep(55.0, 120.0, cell.y);

    // By its square, since the first trace of it already pales all that is dark.
    thick = woven(ivec2(cell), min(thick, 1.0), 5.0);

    // Its folds are warm in sand, blue in snow and spray.
    float sand = clamp(3.0 * (_StormAir.r - _StormAir.b), 0.0, 1.0);
    vec3 light = mix(vec3(1.04, 1.06, 1.08), vec3(1.3, 1.15, 0.95), sand);
    vec3 fold = mix(vec3(0.74, 0.82, 0.94), vec3(1.05, 0.7, 0.45), sand);
    light = mix(light, fold, woven(ivec2(cell), smoothstep(0.5, 0.7, torn), 3.0));
    return vec4(_Color.rgb * mix(vec3(1.0), NIGHT_MURK, sand * (1.0 - _Daylight)) * light, _Color.a * thick * mix(thick, 1.0, 0.25));
}
