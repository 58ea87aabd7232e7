// The outlines of the clouds: a row for each bank, a column for each of the sky's. It answers four heights above the bank's line:
// a cloud's underside, the top of its lit belly, of its nearer billows, and of all. SkyReal.glsl colours them.
#include Roll
#include Banks

uniform sampler3D _Noise;
uniform vec4 _View;
uniform float _Aspect = 1.7777778, _Cloud = 0, _Dust = 0, _SunHigh;
uniform vec4 _Deck;    // the clouds' base and thickness in metres, their cover in clear weather, their density
uniform vec4 _Dome;    // whether the top of the view is pinned, and to which angle
uniform vec4 _DayClouds = vec4(1);    // its last number tells how high the biome's clouds tower
uniform vec4 _Var;     // how much the cover varies, and the size of its patches

const float PLANET = 6360050.0, USUAL_THICK = 4000.0, USUAL_SCALE = 7000.0;
const int BILLOWS = 14;

// Metres over the ground to the clouds that are seen at this height.
float distanceAt(float y) {
    float dome = _Dome.x > 0.5 ? max(_View.w - _Eye.y, 4.0) / tan(clamp(_Dome.y, 0.05, 1.5)) : _Eye.x;
    float angle = atan((y - _Eye.y) / dome), high = _Deck.x + 0.3 * _Deck.y - 50.0;
    float along = PLANET * sin(angle), gap = high * (high + 2.0 * PLANET);
    return cos(angle) * min(gap / (along + sqrt(along * along + gap)), 90000.0);
}

// The same as SkyReal.CoverAt.
float coverAt(float x, float far) {
    float cover = mix(_Deck.z, 1.0, clamp(_Cloud, 0.0, 1.0)) * (1.0 - 0.8 * _Dust), turn = x / (3.0 * _Eye.x);
    vec2 at = (vec2(sin(turn), cos(turn)) * far + vec2(_Eye.z * _Eye.w, 0.0) + _Flow.xy) / (_Flow.z * max(_Var.y, 0.2));
    float noise = (textureLod(_Noise, vec3(at, 0.37), 0.0).r + 0.5 * textureLod(_Noise, vec3(2.1 * at + 0.43, 0.71), 0.0).r) / 1.5;
    return cover + 0.15 * (1.0 - smoothstep(0.0, 1.0, cover)) * _Var.x * (noise - 0.5) * 2.2;
}

// A long flat cloud of many billows, at so many pixels from its middle.
vec4 cloud(ivec2 slot, float x, float reach, float thick) {
    float top = 0.0, front = 0.0, low = 0.0;
    for (int i = 0; i < BILLOWS; i++) {
        int die = 10 + 4 * i;
        float aside = (float(i) + roll(slot, die)) / float(BILLOWS) * 2.0 - 1.0, near = 1.0 - 0.86 * pow(abs(aside), 0.9);
        float high = thick * near * (0.3 + 0.7 * roll(slot, die + 1)), wide = 5.0 + 0.8 * high + 0.2 * reach * roll(slot, die + 2);
        float off = (x - 0.74 * aside * reach) / wide, dome = sqrt(max(1.0 - off * off, 0.0));
        float sag = roll(slot, die + 3);
        top = max(top, dome * high);
        low = max(low, dome * thick * near * 0.24 * sag * sag);

        // Smaller billows swell before each large one.
        off = (off - sag + 0.5) * 1.7;
        front = max(front, sqrt(max(1.0 - off * off, 0.0)) * high * 0.56);
    }

    // Between its billows and at its ends only dashes are left of its line, and what is low isn't lit: it would look like a scratch.
    float left = 1.0 - abs(x) / reach;
    bool dash = thick >= 4.0 && left > 0.0 && roll(ivec2(floor(x / 5.0), slot.x), slot.y) < 0.6 * left;
    if (top < 1.5 && !dash) return vec4(0.0);
    low = -floor(low);
    return vec4(low, top < 3.0 ? low : low + 1.5 + 0.2 * top, front, max(top, 1.0));
}

#pass replace
vec4 paint() {
    int bank = int(gl_FragCoord.y);
    if (float(bank) >= banks() + HIGH_BANKS) return vec4(0.0);
    float gap = bankStep(_View.w), near = min((float(bank) + 0.5) / banks(), 1.0);
    float line = lowestBank() + (float(bank) + 0.5) * gap, far = distanceAt(line);

    // The usual view would show only a sliver of such a bank, along its upper edge.
    if (abs(line - _View.w) < 0.6 * gap) return vec4(0.0);

    // A bank moves by whole pixels, so its clouds keep their shapes. They go with the wind.
    float wide = _Aspect * (_View.w - _View.z) + 2.0, x = floor(uv.x * wide) - floor(wide / 2.0);
    float along = x + floor((_Eye.z * _Eye.w - _Flow.x) * 3.0 * _Eye.x / far) + 173.0 * float(bank * bank);
    float room = floor(mix(300.0, 360.0, near) * _Flow.z / USUAL_SCALE);
    ivec2 slot = ivec2(floor(along / room), bank);
    float reach = room * mix(0.22, 0.48, roll(slot, 1));
    float aside = along - floor((float(slot.x) + 0.5) * room + (roll(slot, 2) - 0.5) * (0.96 * room - 2.0 * reach));

    // Each has a cover at which it is half grown. Neighbours differ, so that no stretch of sky is ever empty.
    float need = fract(0.618 * float(slot.x) + 0.382 * float(bank) + 0.2 * roll(slot, 3));
    float grown = smoothstep(need - 0.14, need + 0.14, coverAt(x - aside, far));
    if (grown < 0.08) return vec4(0.0);

    // They tower by day and lie flat while the sun is low.
    float tower = max(mix(0.55, 1.0, smoothstep(0.1, 0.7, _SunHigh)), max(0.62 * -_SunHigh, _Cloud));
    float thick = mix(20.0, 36.0, roll(slot, 4)) * mix(0.5, 1.0, smoothstep(0.0, 0.45, near)) * reach / (0.4 * room);
    tower *= mix(_DayClouds.w, 1.0, clamp(_Cloud, 0.0, 1.0));
    thick = min(thick * tower * grown * _Deck.y / USUAL_THICK, 2.3 * gap);

    // Where clouds hardly tower, every other one is small instead of flat, and the rest are left out.
    float small = 1.0 - smoothstep(5.0, 9.0, thick / grown);
    if (small > 0.5 && roll(slot, 6) < 0.4) return vec4(0.0);
    thick = max(thick, 13.0 * small * grown);
    reach *= 1.0 - 0.65 * small;
    return cloud(slot, aside, reach * sqrt(grown), thick) + floor(roll(slot, 5) * 0.6 * gap);
}
