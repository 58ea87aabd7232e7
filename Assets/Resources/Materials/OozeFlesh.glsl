// The ooze of the salt den: jelly around swallowed bones, plates of salt over it, wounds, eyes and a maw.
// All places are the world's. The picture under it is a mask of fine detail, one number a pixel.
#include Light
#include LitFrom
#include Dither
#include Salt

uniform vec4 _OzA[12];       // lumps: middle and radii
uniform float _OzN = 0;
uniform vec4 _CrA[32];       // plates: middle, and how far each has grown
uniform float _CrN = 0;
uniform vec4 _HoA[24];       // wounds: middle, how far open, reach of the bruise
uniform vec4 _HoB[24];       // largest radius, raggedness, phase
uniform float _HoN = 0;
uniform vec4 _MaskP[24];     // the gap between the crystals, outside of which it is hidden
uniform float _MaskN = 0;
uniform vec4 _Maw;           // middle and radii
uniform vec4 _MawK;          // how far open, how the jaw grinds, 1 in a left den, how crusted the lips are
uniform vec4 _Hit;           // place and freshness
uniform vec4 _Mood;          // rage, swell, how far it is bent over
uniform float _Stone = 0;
uniform float _Clock = 0;

// What a pixel is made of, and its step in that stuff's colours.
const int NOTHING = 0, FLESH = 1, CRUST = 2, EMBER = 3;
struct Dab { int stuff; float tone; };

// The field's value at the skin and at the crust's rim, and a lump's squared reach.
const float EDGE = 0.10656, CRUST_EDGE = 0.055, REACH2 = 1.4884;

// Flesh shines a little by itself, and lends the crust some of that.
const float FLESH_GLOW = 0.62, CRUST_GLOW = 0.42;

// The way from a place on the body to a point, as in an upright ooze that looks left. Higher up it is bent further.
vec2 from(vec2 place, vec2 p, float bent) {
    vec2 d = (p - floor(place) - 0.5) * vec2(1.0 - 2.0 * _MawK.z, 1.0);
    float turn = bent * _Mood.z;
    return vec2(d.x * cos(turn) + d.y * sin(turn), d.y * cos(turn) - d.x * sin(turn));
}

float capsule(vec2 p, vec2 a, vec2 b, float ra, float rb) {
    float t = clamp(dot(p - a, b - a) / dot(b - a, b - a), 0.0, 1.0);
    return distance(p, mix(a, b, t)) - mix(ra, rb, t);
}

// The lumps' field and its slope.
vec3 heap(vec2 p) {
    vec3 sum = vec3(0);
    for (int i = 0; i < int(_OzN); i++) {
        vec2 radii = max(_OzA[i].zw, 0.5), d = (p - _OzA[i].xy) / radii;
        float near = max(0.0, 1.0 - dot(d, d) / REACH2);
        sum += near * vec3(near, -4.0 * d / radii / REACH2);
    }
    return sum;
}

// Pixels within the line on which the field has a value.
float within(vec3 field, float edge) { return (field.x - edge) / max(length(field.yz), 0.001); }

bool inGap(vec2 p) {
    bool inside = false;
    vec2 a = _MaskP[int(_MaskN) - 1].xy;
    for (int i = 0; i < int(_MaskN); i++) {
        vec2 b = _MaskP[i].xy;
        if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (b.x - a.x) * (p.y - a.y) / (b.y - a.y)) inside = !inside;
        a = b;
    }
    return inside;
}

#include OozeSkin
#include OozeFace

Dab inked(int ink) {
    if (ink <= 2) return Dab(FLESH, ink == 1 ? 4.0 : 6.0);
    if (ink <= 9) return Dab(CRUST, float(ink - 2));
    if (ink <= 11) return Dab(FLESH, ink == 10 ? 2.0 : 6.0);
    return Dab(EMBER, float(ink - 12) * 1.5 + 3.0);
}

// In stone nothing shines any more.
vec3 shown(Dab dab, bool stone) {
    int tone = stepOf(dab.tone);
    vec3 dull = max(lit(), CRUST_GLOW);
    if (stone)
        return colourOf(dab.stuff == EMBER ? (tone < 3 ? THROAT[0] : BRINE[0]) : tone == 0 ? BRINE[0] : SALT[tone - 1]) * dull;
    if (dab.stuff == EMBER) return colourOf(THROAT[tone]);
    return dab.stuff == FLESH ? colourOf(FLUSH[tone]) * max(lit(), FLESH_GLOW) : colourOf(ROSE[tone]) * dull;
}

vec4 paint() {
    vec2 p = floor(spot) + 0.5;
    int ink = int(picture().r * 255.0 + 0.5);
    vec3 field = heap(p);
    bool byMaw = all(lessThan(abs(p - _Maw.xy + vec2(0, 12)), vec2(40, 40)));
    if (field.x < 0.02 && ink == 0 && !byMaw || !inGap(p)) discard;

    Dab dab = Dab(NOTHING, 0.0);
    if (field.x >= 0.02) {
        vec3 normal = normalize(vec3(-11.0 * field.yz / sqrt(max(field.x - 0.08, 0.03)), 1.0));
        Plate plate = plateAt(p);
        if (!crust(dab, p, field, normal, plate)) flesh(dab, p, field, normal, plate);
        if (dab.stuff != NOTHING && dab.tone > 0.0) eyes(dab, p);
    }
    if (ink > 0 && ink < 12 && (ink < 10 || dab.stuff != CRUST)) dab = inked(ink);
    if (byMaw) maw(dab, p);
    if (dab.stuff == NOTHING) discard;

    if (ink >= 12 && (dab.stuff != EMBER || !byMaw)) return vec4(colourOf(THROAT[stepOf(inked(ink).tone)]), 1.0) * tint;
    if (dab.tone >= 1.0) dab.tone += floor(5.0 * _Hit.z * max(0.0, 1.0 - distance(p, _Hit.xy) / 30.0));
    return vec4(shown(dab, _Stone > dither(ivec2(abs(p)))), 1.0) * tint;
}
