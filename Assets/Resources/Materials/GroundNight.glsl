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

// The brightest pool would reach so many pixels down; the weaker the light, the shallower it is, so its ends are round.
const float POOL_DEPTH = 64.0, POOL_STEPS = 12.0;

// In rings, as a painter of pixels would show it. However many lamps meet, it never burns out to white.
vec3 pool(vec2 at) {
    vec3 lamps = max(light() - _Bare.rgb, 0.0) * _Pools;
    float most = max(max(lamps.r, lamps.g), max(lamps.b, 0.0001));
    float rings = floor(max(sqrt(1.7 * most / (most + 1.0)) + at.y / POOL_DEPTH, 0.0) * POOL_STEPS) / POOL_STEPS;
    float white = 0.8 * min(min(lamps.r, lamps.g), lamps.b);
    return 1.1 * rings * rings * (lamps - white) / (most - white);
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
#ifdef STRAITS
    if (at.y > _StraitLevel - 2.0) {
        float inland = -offShore(at);
        if (inland < 0.0) discard;
        c.rgb = beach(c.rgb, at, inland);
    }
#endif
    if (burns(c.rgb)) return vec4(c.rgb, c.a * tint.a);
    float near = clamp(1.0 + (at.y - _GroundY) / _Depth, 0.0, 1.0);
    float patches = 1.0 + _Patch * (2.0 * hills(at / vec2(90, 34)) - 1.0);
    // A pool must show its lamp's colour on brown soil, and on snow too.
    float grey = dot(c.rgb, vec3(0.4, 0.5, 0.1));
    vec3 pale = mix(c.rgb, vec3(grey), 0.75) / (0.8 + 2.0 * grey);
    return vec4(c.rgb * (tint.rgb + 0.5 * _Glow.rgb * near * near * patches) + pale * pool(at), c.a * tint.a);
}
