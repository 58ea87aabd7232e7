// Waves of snow or sand that a storm drives past before everything else. They are made of short hard strokes: dense behind a
// wave's torn front, fewer towards the next one.
#cells world
#include Roll

uniform sampler2D _NoiseTex;
uniform float _T;

// Only its hue and opacity count: how light a wave is depends on the sky, as for what lies on the ground.
uniform vec4 _Color = vec4(1), _SkyLight;

// What a hurricane fills the air with, as shown.
uniform vec4 _StormAir;

// How far a wave of murk has come, what hangs in the air without one, and where the wind blows: 1 to the right, -1 to the left.
uniform float _Murk, _Base = 0.4, _Dir = 1;

// Size of a clump, how far it is stretched along the wind, how torn it is; then drift, churn, and the place in the noise.
uniform vec4 _Shape = vec4(170, 1.6, 0.5, 0), _Flow;

// Times that a wave moves faster than the drift, and pixels that its strokes sink with each pixel of their way.
const float RACE = 3.0, SINK = 0.14;

// What the strokes of a wave's thin part, of its core, and the driven flakes show of the light; and how much more of it at night.
const vec3 THIN = vec3(0.95, 1.02, 1.12), CORE = vec3(1.15, 1.18, 1.22), FLAKE = vec3(1.35);
const vec3 THIN_NIGHT = vec3(0.1, 0.3, 0.7), CORE_NIGHT = vec3(0.4, 0.6, 1.1), FLAKE_NIGHT = vec3(2.4);

// What sand leaves of these by day and by night: it is darker than the air by day.
const vec3 SAND = vec3(0.74, 0.6, 0.48), SAND_NIGHT = vec3(0.62, 0.56, 0.52);

float puffs(vec2 at) { return texture(_NoiseTex, at).r; }

// The number from 0 to 1 of the stroke that covers a place, or 1 if none does. A row has one in every "longest" pixels.
float stroke(vec2 at, float high, float longest, float shortest, int kind) {
    int row = int(floor(at.y / high));
    float x = at.x / longest + 31.0 * roll(ivec2(row, kind), 1), whole = floor(x);
    float own = roll(ivec2(int(whole), row), kind), length = mix(shortest / longest, 1.0, fract(97.0 * own));
    float part = x - whole - (1.0 - length) * fract(1013.0 * own);
    return part >= 0.0 && part < length ? own : 1.0;
}

vec4 paint() {
    vec2 cell = floor(spot);

    // It blows in front of the cut through the ground, not in it.
    if (cell.y < -8.0) return vec4(0.0);
    float drift = RACE * _Flow.x;
    vec2 at = vec2(cell.x - drift, cell.y + floor(SINK * _Dir * cell.x));

    // A wave thickens towards its front and breaks off there.
    vec2 there = at / (_Shape.x * vec2(7.5 * _Shape.y, 3.4)) + _Flow.z * vec2(0.173, 0.311);
    float clump = puffs(there + vec2(0.0, 0.1 * _T * _Flow.y));
    float along = fract(at.x / (4.0 * _Shape.x) + 0.1 * sin(at.y / 47.0) + 0.04 * sin(at.y / 17.0 + 2.0) + _Flow.z);
    along = _Dir > 0.0 ? along : 1.0 - along;
    float open = (1.0 - _Base) * (1.0 - _Murk), wave = along * smoothstep(0.0, 0.22, 1.0 - along);
    float dense = 1.1 * wave + 2.4 * (clump - 0.5) + 0.6 * (0.4 - open);

    // Low over the ground it is thin, so that one sees who walks there.
    float low = 1.0 - smoothstep(40.0, 140.0, cell.y);
    dense -= 0.3 * low;
    dense = mix(1.0 - open, clamp(dense, 0.0, 1.0), min(2.0 * _Shape.z, 1.0));

    // The flakes fly faster than the wave.
    float often = 0.03 + (0.3 - 0.15 * low) * dense;
    bool flake = stroke(at - vec2(0.9 * drift, 0.0), 2.0, 26.0, 8.0, 10) < often && mod(at.y, 2.0) < 1.0
        || stroke(at - vec2(0.5 * drift, 0.0), 2.0, 12.0, 4.0, 20) < 0.08 * dense;
    float body = stroke(at, 2.0, 64.0, 64.0, 30);
    bool core = body < smoothstep(0.55, 0.95, dense);
    if (!flake && body >= smoothstep(0.2, 0.6, dense)) return vec4(0.0);

    float bright = luma(_SkyLight.rgb), night = 1.0 - bright, solid = flake ? 0.95 : (core ? 0.5 : 0.36) * (1.0 - 0.6 * low) * (1.0 - 0.4 * night);
    vec3 light = mix(vec3(bright), _SkyLight.rgb, 0.25), hue = _Color.rgb / max(max(_Color.r, _Color.g), max(_Color.b, 0.001));
    vec3 shown = flake ? FLAKE + night * FLAKE_NIGHT : core ? CORE + night * CORE_NIGHT : THIN + night * THIN_NIGHT;
    float sand = clamp(3.0 * (_StormAir.r - _StormAir.b), 0.0, 1.0);
    return vec4(min(hue * light * shown * mix(vec3(1.0), mix(SAND, SAND_NIGHT, night), sand), 1.0), _Color.a * solid);
}
