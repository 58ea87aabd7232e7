// The ground: its colour holds the sky's light already. At night it glows faintly, less the deeper it lies, and lamps that stand
// on it make pools of their colour.
#cells picture
#include Weave
#include Light
#ifdef STRAITS
#include Straits
#endif
#ifdef WINTER
#include Melt
#endif

uniform vec4 _Glow = vec4(0, 0, 0, 1);
uniform float _Depth = 180;
uniform float _Patch = 0.5;
uniform float _GroundY = 0;

// What the light is without any lamp, and how strong the pools are.
uniform vec4 _Bare = vec4(1, 1, 1, 1);
uniform float _Pools = 0;

// The colour of rain water, and how wet the ground is.
uniform vec4 _Water = vec4(0);

// Seconds, for the light that plays on water.
uniform float _WetTime = 0;

// The brightest pool would reach so many pixels down; the weaker the light, the shallower it is, so its ends are round.
const float POOL_DEPTH = 64.0, POOL_STEPS = 12.0;

// Pixels from one puddle to the next, and inland from a strait to the first one.
const float PUDDLE_GAP = 110.0, BEACH = 40.0;

// In rings, as a painter of pixels would show it. However many lamps meet, it never burns out to white.
vec3 pool(vec2 at) {
    vec3 lamps = max(light() - _Bare.rgb, 0.0) * _Pools;
    float most = max(max(lamps.r, lamps.g), max(lamps.b, 0.0001));
    float rings = floor(max(sqrt(1.7 * most / (most + 1.0)) + at.y / POOL_DEPTH, 0.0) * POOL_STEPS) / POOL_STEPS;
    float white = 0.8 * min(min(lamps.r, lamps.g), lamps.b);
    return 1.1 * rings * rings * (lamps - white) / (most - white);
}

float die(int cell, int which) {
    uint bits = uint(cell) * 83492791u ^ uint(which) * 2654435761u;
    bits = (bits ^ bits >> 13) * 1274126177u;
    return float(bits >> 16 ^ bits & 65535u) / 65535.0;
}

// A star of light flares up on each puddle, now here, now there. True in its middle and on its short rays.
bool glints(vec2 at, int cell, float middle, float wide) {
    float turn = _WetTime / 1.3 + die(cell, 4), part = fract(turn);
    vec2 off = abs(at - vec2(floor(middle + wide * (die(cell, 5 + int(turn)) - 0.5)) + 0.5, -3.5));
    return part < 0.5 && min(off.x, off.y) < 0.5 && max(0.7 * off.x, off.y) < (part > 0.12 && part < 0.35 ? 2.5 : 1.5);
}

// Rain soaks the upper soil, and stands in hollows, which fill as the ground gets wetter.
vec3 soaked(vec3 land, vec2 at, out bool glint) {
    int cell = int(floor(at.x / PUDDLE_GAP));
    float full = die(cell, 3) > 0.9 ? 0.0 : smoothstep(0.25, 0.75, _Water.a), wide = full * mix(12.0, 40.0, die(cell, 0));
    float middle = (float(cell) + mix(0.38, 0.62, die(cell, 2))) * PUDDLE_GAP, off = (at.x - middle) / max(wide, 1.0);
    float deep = floor(full * mix(6.0, 10.0, die(cell, 1)) * pow(max(1.0 - off * off, 0.0), 0.7) + 0.4), down = -at.y;
    glint = down < deep && glints(at, cell, middle, wide);
    // Water mirrors what light the night sky has left.
    if (down < deep) return _Water.rgb * (2.0 - tint.g) * (down < 1.0 ? vec3(1.1) : down > deep - 1.0 ? vec3(0.08, 0.1, 0.16)
        : down < 0.5 * deep ? vec3(0.5, 0.65, 0.8) : vec3(0.26, 0.4, 0.56));

    // Wet soil is dark, and runs down in tongues. The ice below the winter's soil stays as it is.
    float tongue = pow(hills(at.x / 5.0), 3.0), reach = deep + _Water.a * (11.0 + 9.0 * (hills(at.x / 47.0) + tongue));
    if (down > reach + 3.0 || land.b > 2.5 * land.r && down > 6.0) return land;
    return land * (down > reach ? 0.7 : down < 1.0 ? 0.6 : 0.42);
}

#ifdef STRAITS
// Towards a strait turf and rock give way to a beach: a light crest, sand, and a dark line against the rock.
vec3 beach(vec3 land, vec2 at, float inland) {
    const vec3 CREST = vec3(0.85, 0.8, 0.58), SAND = vec3(0.56, 0.5, 0.34), SHADE = vec3(0.31, 0.27, 0.2);
    float wide = 15.0 + 9.0 * hills(at.y * 0.3 + floor(at.x / 400.0)) - 0.4 * at.y;
    if (inland > wide + 2.0) return land;
    if (inland > wide) return land * 0.45;
    float deep = woven(ivec2(at), inland / wide, 2.0);
    vec3 sand = inland < 2.5 ? CREST : mix(SAND, SHADE, deep * deep);
    return chance(at) > 0.95 ? sand * 0.6 : sand;
}
#endif

// Lamps that are painted in the ground burn at night too. Nothing else there is fully red, but for the desert's palest sand.
bool burns(vec3 c) { return c.r > 0.998 && abs(c.b - 0.49) > 0.12; }

vec4 paint() {
    vec4 c = picture();
#ifdef WINTER
    c = melted(c);
#endif
    vec2 at = floor(spot) + 0.5;
    bool wet = _Water.a > 0.0, glint = false;
#ifdef STRAITS
    if (at.y > _StraitLevel - 2.0) {
        float inland = -offShore(at);
        if (inland < 0.0) discard;
        c.rgb = beach(c.rgb, at, inland);
        wet = wet && inland > BEACH;
    }
#endif
    if (burns(c.rgb)) return vec4(c.rgb, c.a * tint.a);
    if (wet) c.rgb = soaked(c.rgb, at, glint);
    float near = clamp(1.0 + (at.y - _GroundY) / _Depth, 0.0, 1.0);
    float patches = 1.0 + _Patch * (2.0 * hills(at / vec2(90, 34)) - 1.0);
    // A pool must show its lamp's colour on brown soil, and on snow too.
    float grey = dot(c.rgb, vec3(0.4, 0.5, 0.1));
    vec3 pale = mix(c.rgb, vec3(grey), 0.75) / (0.8 + 2.0 * grey);
    vec3 seen = c.rgb * (tint.rgb + 0.5 * _Glow.rgb * near * near * patches) + pale * pool(at);
    return vec4(glint ? vec3(0.5 + 0.5 * tint.g) : seen, c.a * tint.a);
}
