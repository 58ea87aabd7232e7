// Waves of snow or sand that a storm drives past before everything else: long billows with a bright crest and a shaded belly.
// Like all that is painted they have few tones and hard edges.
#cells world

uniform sampler2D _NoiseTex;
uniform float _T;

// Only its hue and opacity count: how light a wave is depends on the sky, as for what lies on the ground.
uniform vec4 _Color = vec4(1), _SkyLight;

// What a hurricane fills the air with, as shown.
uniform vec4 _StormAir;

// How far a wave of murk has come, and what hangs in the air without one.
uniform float _Murk, _Base = 0.4;

// Size of a billow, how far it is stretched along the wind, how torn it is; then drift, churn, and the place in the noise.
uniform vec4 _Shape = vec4(170, 1.6, 0.5, 0), _Flow;

// Least depth of a billow that is seen: without murk and in the thickest, and what is added over the ground.
const float THIN = 0.63, THICK = 0.47, LOW = 0.14;

// Depth of a billow's torn rim, and how much deeper it must be below than above to count as a crest.
const float RIM = 0.025, CREST = 0.022;

// Crest, body and belly. Snow is the palest of all by night; sand turns blue, and lamps stand out in it.
const vec3 SNOW[3] = vec3[](vec3(1.3), vec3(1.05, 1.08, 1.12), vec3(0.62, 0.74, 0.9));
const vec3 SAND[3] = vec3[](vec3(1.15, 1.12, 1.1), vec3(0.95, 0.84, 0.74), vec3(0.72, 0.52, 0.4));
const vec3 SNOW_NIGHT = vec3(0.9, 0.4, 0.0), SAND_NIGHT = vec3(0.55, 0.7, 1.3);

float puffs(vec2 at) { return texture(_NoiseTex, at).r; }

vec4 paint() {
    vec2 cell = floor(spot);

    // It blows in front of the cut through the ground, not in it.
    if (cell.y < -8.0) return vec4(0.0);

    // The billows rise and fall as they go.
    float x = cell.x - _Flow.x, rise = 13.0 * sin(x / 61.0 + 0.6 * sin(cell.y / 47.0)) + 5.0 * sin(x / 23.0 + cell.y / 31.0);
    vec2 scale = vec2(0.45, 3.0 * _Shape.y) / (_Shape.x * 8.0);
    vec2 there = vec2(x, cell.y + rise + 0.1 * cell.x) * scale + _Flow.z * vec2(0.173, 0.311);
    float turn = _T * _Flow.y * 0.1, ahead = _Flow.x / (_Shape.x * 10.0);
    there.y += turn;
    float whole = puffs(there), deep = 0.7 * whole + 0.3 * puffs(vec2(there.x * 2.9 - ahead, there.y * 2.1 - 3.0 * turn));

    // Low over the ground only thin strands pass, so that one sees who walks there.
    float low = 1.0 - smoothstep(45.0, 105.0, cell.y);
    float open = (1.0 - _Base) * (1.0 - _Murk), torn = min(2.0 * _Shape.z, 1.0);
    float edge = torn * (mix(THICK, THIN, open * open) + LOW * low);
    if (deep < edge) return vec4(0.0);

    float relief = torn * (whole - puffs(there + vec2(0.0, 5.0) * scale));
    int tone = relief > CREST ? 0 : relief > -CREST ? 1 : 2;

    // The sky's own colour hardly tints them.
    float bright = luma(_SkyLight.rgb), night = 1.0 - bright, sand = clamp(3.0 * (_StormAir.r - _StormAir.b), 0.0, 1.0);
    vec3 light = mix(vec3(bright), _SkyLight.rgb, 0.25), hue = _Color.rgb / max(max(_Color.r, _Color.g), max(_Color.b, 0.001));
    vec3 shown = mix(SNOW[tone] * (1.0 + SNOW_NIGHT[tone] * night), SAND[tone] * mix(vec3(1.0), SAND_NIGHT, night), sand);

    // Twisters loom through sand.
    float solid = (deep < edge + RIM ? 0.5 : 1.0) * mix(1.0 - open, 1.0, torn) * mix(1.0, 0.4, low) * mix(1.0, 0.75, sand);
    return vec4(min(hue * light * shown, 1.0), _Color.a * solid);
}
