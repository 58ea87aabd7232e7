// The ground in rain, and until it has dried. Without a graphics card this takes longer than dry ground.
#cells picture
#include Ground

// The colour of rain water, and how wet the ground is.
uniform vec4 _Water = vec4(0);

// Seconds, for the light that plays on water.
uniform float _WetTime = 0;

// Pixels from one puddle to the next, and inland from a strait to the first one.
const float PUDDLE_GAP = 110.0, BEACH = 40.0;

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

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    float inland;
    vec4 c = land(at, inland);
    bool glint = false;
    if (inland > BEACH && !burns(c.rgb)) c.rgb = soaked(c.rgb, at, glint);
    vec4 seen = underLight(c, at);
    return glint ? vec4(vec3(0.5 + 0.5 * tint.g), seen.a) : seen;
}
