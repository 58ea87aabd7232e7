// A claw of the salt den above the ground: an arm of jelly that ends in a spike of salt.
#include Light
#include LitFrom
#include Dither
#include Salt

// A link: world place, radius (below 0 it parts the chain), length up to here.
uniform vec4 _Chain[40];
uniform float _ChainN = 0;
uniform float _Spike = 0;      // the length at which the spike begins
uniform float _Flash = 0;
uniform float _GroundY = 0;

// Pixels by which the flesh reaches up the spike, column by column.
const int SEAM[8] = int[](2, 0, 3, 1, 0, 2, 1, 3);

// The flesh shines a little, so that a blow is seen at night.
const float FLESH_GLOW = 0.4, SPIKE_GLOW = 0.35;

// Pixels: the spike's length, half its width at the seam, and from one barb to the next.
const float SPIKE = 32.0, SPIKE_HALF = 5.0, BARB = 9.0;

// A harpoon is cut out of the chain's end: barbs in turn on either side, and a groove of juice. Below 0 beside it.
int spike(float across, float past) {
    float left = max(1.0 - past / SPIKE, 0.0), x = across + 1.6 * sin(past / SPIKE * PI);
    float barb = past > 4.0 && past < 27.0 ? 1.0 - fract((past - (x < 0.0 ? 4.0 : 8.5)) / BARB) : 0.0;
    float wide = SPIKE_HALF * pow(left, 1.15) + 0.3 + 3.0 * barb * barb * sqrt(left);
    if (abs(x) > wide + 1.0) return -1;
    if (abs(x) > wide || barb > 0.9 && abs(x) > wide - 2.0) return BRINE[0];
    if (past < 17.0 && abs(x - 0.5) < 1.2 - past * 0.05) return FLUSH[past < 9.0 ? 3 : 5];
    return SALT[x < 0.0 ? (x < 1.2 - wide ? 4 : 6) : x > wide - 1.2 ? 1 : 3];
}

// The jelly is gathered in rings, and darkens toward the seam.
int flesh(vec2 slope, float gap, float past, float seam, float grain) {
    float ring = fract((past + 2.5 * slope.x * slope.x) / 5.0);
    if (gap > (ring < 0.3 ? -1.0 : 0.0)) return gap > (ring < 0.3 ? 0.0 : 1.0) ? -1 : FLUSH[1];
    if (past >= seam - 1.0) return FLUSH[2];
    float facing = dot(vec3(slope, sqrt(max(1.0 - dot(slope, slope), 0.0))), KEY);
    float tone = 2.6 + 0.5 * grain + 3.0 * facing + (ring < 0.25 ? -1.8 : ring > 0.75 ? 0.8 : 0.0);
    return FLUSH[stepOf(max(tone, 2.0))];
}

vec4 paint() {
    vec2 p = floor(spot) + 0.5, off = vec2(0), axis = vec2(0, 1);
    if (p.y < _GroundY) discard;
    float gap = 1e5, radius = 1.0, along = 0.0;
    for (int i = 1; i < int(_ChainN); i++) {
        vec4 a = _Chain[i - 1], b = _Chain[i];
        if (a.z < 0.0 || b.z < 0.0) continue;
        vec2 way = b.xy - a.xy;
        float square = max(dot(way, way), 0.0001), t = clamp(dot(p - a.xy, way) / square, 0.0, 1.0), r = mix(a.z, b.z, t);
        vec2 away = p - a.xy - t * way;
        if (length(away) - r >= gap) continue;
        gap = length(away) - r;
        radius = max(r, 0.5);
        along = mix(a.w, b.w, t);
        off = away;
        axis = way / sqrt(square);
    }
    if (gap > 1.0) discard;

    float across = off.x * axis.y - off.y * axis.x, past = along + dot(off, axis) - _Spike;
    float seam = float(SEAM[int(mod(p.x, 8.0))]);
    int hex = past >= seam ? spike(across, past) : flesh(off / radius, gap, past, seam, dither(ivec2(abs(p))) - 0.5);
    if (hex < 0) discard;
    vec3 colour = colourOf(hex) * max(lit(), past >= seam ? SPIKE_GLOW : FLESH_GLOW);
    return vec4(mix(colour, vec3(1.0), _Flash * 0.8), 1.0) * tint;
}
