// A column of smoke over a fire. It is one body from the flames to the top, where it is torn into shreds. The wind bends it.
#cells world
#include Weave
#include Light
#include LitFrom

// The fire's place, the column's height, and a number of its own; then how far the wind drives its top, and how far the smoke has
// risen. That starts again at PERIOD, which is a whole number of the knots of smoke.
uniform vec4 _A, _B;
const float PERIOD = 4096.0;

// How much of the fire's light the smoke takes up.
const float GLOW = 0.11;

// From the shaded side to the lit one, low down and at the top; and from the flames' tips to their middle.
const vec3 LOW[4] = vec3[](vec3(0.13, 0.11, 0.14), vec3(0.20, 0.17, 0.20), vec3(0.29, 0.25, 0.27), vec3(0.40, 0.35, 0.35));
const vec3 HIGH[4] = vec3[](vec3(0.33, 0.30, 0.34), vec3(0.43, 0.39, 0.42), vec3(0.54, 0.50, 0.51), vec3(0.66, 0.62, 0.61));
const vec3 FIRE[4] = vec3[](vec3(0.72, 0.22, 0.12), vec3(0.95, 0.42, 0.14), vec3(1.0, 0.70, 0.26), vec3(1.0, 0.93, 0.62));

// Soft hills that rise with the smoke. "size" is that of a hill in pixels.
float knots(vec2 at, vec2 size, float rise) {
    float rows = PERIOD / size.y;
    vec2 cell = vec2(at.x / size.x, (at.y - rise) / size.y), low = floor(cell), part = smoothstep(0.0, 1.0, cell - low);
    vec2 row = mod(vec2(low.y, low.y + 1.0), rows) + _A.w;
    return mix(mix(chance(vec2(low.x, row.x)), chance(vec2(low.x + 1.0, row.x)), part.x),
        mix(chance(vec2(low.x, row.y)), chance(vec2(low.x + 1.0, row.y)), part.x), part.y);
}

vec4 paint() {
    vec2 at = floor(spot) + 0.5 - _A.xy;
    float up = at.y / _A.z;
    if (up < 0.0 || up > 1.0) return vec4(0.0);

    // Tongues of flame, which flicker faster than the smoke rises.
    float near = 1.0 - at.x * at.x / 400.0;
    if (near > 0.0 && at.y < 38.0) {
        float lick = knots(at, vec2(7.0, 16.0), 2.0 * _B.y), flame = near - at.y / (4.0 + 34.0 * lick * lick);
        if (flame > 0.0) return vec4(shown(FIRE[int(min(flame * 5.0, 3.0))]), 1.0);
    }

    float sway = 9.0 * up * sin(6.0 * up - 30.0 * PI * _B.y / PERIOD + _A.w);
    float away = at.x - _B.x * pow(up, 1.5) - sway, wide = mix(8.0, 38.0, pow(up, 0.7));
    float across = away / wide, torn = (1.0 + 1.6 * up) * min(2.0 * abs(across), 1.0);
    if (1.0 - across * across + 0.5 * torn < 0.25) return vec4(0.0);
    float large = knots(vec2(away + 200.0, at.y), vec2(16.0, 16.0), _B.y);
    float small = knots(vec2(away + 200.0, at.y), vec2(8.0, 8.0), _B.y);

    // The column frays from its rim inwards; its middle holds it together.
    float body = 1.0 - across * across + torn * (0.65 * large + 0.35 * small - 0.5);
    if (body < 0.25 + 0.95 * smoothstep(0.3, 1.0, up)) return vec4(0.0);
    float side = 1.5 - 1.3 * across + 4.0 * (large - 0.5) + 1.2 * (small - 0.5);
    int tone = int(clamp(side, 0.0, 3.0));
    vec3 smoke = mix(LOW[tone], HIGH[tone], floor(min(up * 2.2, 1.0) * 4.0 + 0.5) / 4.0);

    // In the dark one sees it by the light of the fire, which is reflected by the billows' undersides.
    vec3 light = lit();
    float dark = clamp(1.2 - 1.4 * luma(light), 0.25, 1.0);
    float glow = floor(max(1.0 - at.y / 170.0 + 0.5 * (large - 0.5), 0.0) * 5.0) / 5.0;
    return vec4(shown(smoke) * (light + 0.12 * dark) + FIRE[1] * GLOW * dark * glow * glow * float(1 + tone), 1.0);
}
