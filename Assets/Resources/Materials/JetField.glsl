// The flame and the smoke of a jet, step by step. One unit is one pixel of its canvas.
#shader Morrowgate/JetField
#vertex
flat out vec4 given, givenMore;    // what a rectangle of the mesh brings
void move() { given = channel0; givenMore = channel1; }
#fragment
#include Dither
flat in vec4 given, givenMore;

uniform vec4 _JCanvas;    // its size, and its corner in the world
uniform vec4 _JRect;      // the first and the last pixel that this pass covers; beyond them lies what others left
uniform sampler2D _JSrc;
uniform sampler2D _JSrc2;
uniform sampler2D _JSrc3;

#define HERE ivec2(gl_FragCoord.xy)
#define WORLD (gl_FragCoord.xy + _JCanvas.zw)

vec4 near(sampler2D from, ivec2 away) { return texelFetch(from, clamp(HERE + away, ivec2(_JRect.xy), ivec2(_JRect.zw)), 0); }
vec4 here(sampler2D from) { return texelFetch(from, HERE, 0); }

// From -0.5 to 0.5, fixed to the world.
float grain() { return dither(HERE + ivec2(_JCanvas.zw)) - 0.5; }

// Falls to 0 toward the canvas's edges.
float inside() {
    vec2 room = smoothstep(0.0, 40.0, min(gl_FragCoord.xy, _JCanvas.xy - gl_FragCoord.xy));
    return room.x * room.y;
}

// Splat: each particle adds its heat, and counts itself.
#pass sum
vec4 paint() { return given; }

// Blur, in one direction.
#pass replace
uniform vec4 _JBlur;    // the direction, the radius

vec4 paint() {
    ivec2 gap = ivec2(_JBlur.xy * _JBlur.z);
    vec4 inner = near(_JSrc, gap) + near(_JSrc, -gap), outer = near(_JSrc, 2 * gap) + near(_JSrc, -2 * gap);
    return (3.0 * here(_JSrc) + 2.0 * inner + outer) / 9.0;
}

// Heat: the gas, the cores over it, and nothing inside floors and solids.
#pass replace
uniform vec4 _JHeat;       // what one particle weighs; whether there is a core; its strength; its width
uniform vec4 _JNoz;        // the nozzles' height, their number, whether there are solids
uniform vec4 _JNozA[3];    // a core's length, the distance between its knots, its half width, the number of knots
uniform vec4 _JNozB[3];    // the floor under it, its splash there or -1, its lowest and highest row
uniform vec4 _JRow[448];   // the x of each core in each row
uniform vec4 _JFloorY;
uniform vec4 _JFloorFrom;
uniform vec4 _JFloorTo;
uniform float _JFloors;

float core(vec4 shape, vec4 ends, float x) {
    float row = floor(gl_FragCoord.y), down = _JNoz.x - WORLD.y, aside = abs(WORLD.x - x);
    if (row < ends.z || row > ends.w || down < 0.0 || WORLD.y < ends.x || shape.x < 1.0) return 0.0;
    float along = down / shape.x, knots = down / max(shape.y, 1.0);

    // A cone that is pinched between its knots, in a sheath of cooler gas.
    float knot = knots < shape.w ? 1.0 - 2.0 * abs(fract(knots) - 0.5) : 0.0;
    float width = shape.z * sqrt(max(1.0 - along, 0.0)) * (0.9 + 0.14 * knot) + 0.01, across = aside / width;
    float heat = (0.93 - 0.33 * along) * (1.0 - 0.3 * across * across) + 0.3 * max(knot - 1.3 * across, 0.0);
    heat *= (0.85 + 0.15 * _JHeat.z) * (1.0 - smoothstep(0.9, 1.4, across));

    if (ends.y < 0.0) return heat;
    vec2 splash = vec2(aside / (shape.z * (1.6 + 1.4 * ends.y)), (WORLD.y - ends.x) / (3.0 + 3.0 * ends.y));
    return max(heat, 0.98 - 0.5 * dot(splash, splash));
}

// The gas around a core. Where several meet, they burn as one.
float sheath(vec4 shape, vec4 ends, float x) {
    float row = floor(gl_FragCoord.y), down = _JNoz.x - WORLD.y;
    if (row < ends.z || row > ends.w || down < 0.0 || WORLD.y < ends.x || shape.x < 1.0) return 0.0;
    float along = min(down / shape.x, 1.0), across = (WORLD.x - x) / (shape.z * (0.7 + 2.4 * sqrt(along)));
    return 0.62 * (1.0 - along * along) * max(1.0 - across * across / 3.0, 0.0);
}

bool inFloor() {
    vec4 under = _JFloorY - WORLD.y;
    vec4 within = step(_JFloorFrom, vec4(WORLD.x)) * step(vec4(WORLD.x), _JFloorTo) * step(0.0, under) * step(under, vec4(12.0));
    return dot(within, step(vec4(1.0, 2.0, 3.0, 4.0), vec4(_JFloors))) > 0.0;
}

vec4 paint() {
    vec2 gas = here(_JSrc).xy;
    float crowd = gas.y * _JHeat.x, temp = gas.x / max(gas.y, 1e-4);

    // Cool gas shows only where it is thick, so the flame ends in tongues.
    float heat = (0.08 + 0.9 * temp) * (1.0 - exp(-(0.45 + 1.9 * temp) * crowd)) + 0.02 * min(crowd, 4.0) * temp;
    if (_JHeat.y > 0.5) {
        float licked = 0.55 + 0.9 * min(heat, 0.6);
        vec4 x = _JRow[HERE.y];
        heat = max(heat, max(core(_JNozA[0], _JNozB[0], x.x), core(_JNozA[1], _JNozB[1], x.y)));
        heat = max(heat, core(_JNozA[2], _JNozB[2], x.z));
        float body = sheath(_JNozA[0], _JNozB[0], x.x) + sheath(_JNozA[1], _JNozB[1], x.y) + sheath(_JNozA[2], _JNozB[2], x.z);
        heat = max(heat, min(body, 0.62) * licked);
    }
    return vec4(inFloor() || here(_JSrc2).r > 0.5 ? 0.0 : heat * inside());
}

// Seed: what is hot enough to glow.
#pass replace
vec4 paint() { return vec4(smoothstep(0.12, 0.75, here(_JSrc).r)); }

// Colour: eight tones of flame in a glow of a few steps.
#pass replace
uniform vec4 _JPal[8];
uniform vec4 _JWarm;

const float COOLEST = 0.12, HOTTEST = 0.95;

vec4 paint() {
    float heat = here(_JSrc).r, close = here(_JSrc2).r;

    // Cool gas between hot tongues is lit by them.
    heat += 0.4 * max(0.7 * close - heat, 0.0) * step(0.02, heat) + 0.025 * grain();
    if (heat >= COOLEST) {
        vec4 tone = _JPal[int(min((heat - COOLEST) / (HOTTEST - COOLEST) * 8.0, 7.0))];
        return vec4(toLinear(tone.rgb), heat < COOLEST + 0.04 ? 0.5 * tone.a : tone.a);
    }
    float glow = floor((0.35 * close + 0.4 * here(_JSrc3).r) * 24.0 + 0.5 + 0.9 * grain()) / 24.0;
    return vec4(toLinear(_JWarm.rgb * vec3(1.0, 0.8, 0.6)), glow);
}

// Dots: sparks and embers.
#pass replace
vec4 paint() { return vec4(toLinear(given.rgb), given.a); }

// Puff: a lumpy ball adds to the density of its kind, and says how much light this side of it gets.
#pass sum
vec4 paint() {
    vec2 away = (gl_FragCoord.xy - given.xy) / given.z;
    float far = length(away);
    vec2 way = away / max(far, 1e-3), twice = vec2(way.x * way.x - way.y * way.y, 2.0 * way.x * way.y);
    vec2 thrice = vec2(twice.x * way.x - twice.y * way.y, twice.x * way.y + twice.y * way.x);
    vec2 fivefold = vec2(twice.x * thrice.x - twice.y * thrice.y, twice.x * thrice.y + twice.y * thrice.x);
    far /= 1.05 + 0.09 * dot(thrice, givenMore.xy) + 0.06 * dot(fivefold, givenMore.zw);

    float density = max(1.0 - far * far, 0.0), say = density * density * density;
    second = vec4(dot(away, vec2(-0.5, 0.85)) * say, say, 0.0, 0.0);
    return density * vec4(equal(vec4(given.w), vec4(0.0, 1.0, 2.0, 3.0)));
}

// Sum: the density of all kinds.
#pass replace
vec4 paint() { return vec4(dot(here(_JSrc), vec4(1.0))); }

// Shade: the thickest kind in three tones, light where a ball or the whole cloud faces the sky.
#pass replace
uniform vec4 _JPuff[12];
uniform vec4 _JPuffA;

vec4 paint() {
    vec4 kinds = here(_JSrc);
    float soft = here(_JSrc3).r, body = min(dot(kinds, vec4(1.0)), 2.0) * inside();
    if (body < 0.2 + 0.2 * grain()) return vec4(0.0);

    float most = max(max(kinds.x, kinds.y), max(kinds.z, kinds.w)), above = near(_JSrc3, ivec2(-1, 2)).r;
    int kind = kinds.z == most ? 2 : kinds.y == most ? 1 : kinds.w == most ? 3 : 0;
    vec2 lump = here(_JSrc2).xy;
    float light = lump.x / max(lump.y, 1e-4) + 0.6 * (soft - above) / (soft + above + 0.3) + 0.1 * grain();
    vec3 tone = _JPuff[3 * kind + (light > 0.25 ? 2 : light > -0.25 ? 1 : 0)].rgb;
    return vec4(toLinear(tone), _JPuffA[kind] * (body < 0.45 ? 0.6 : 1.0));
}
