// The ground in rain, and until it has dried. Without a graphics card this takes longer than dry ground.
#cells picture
#include Ground

// The colour of the sky in puddles, and how wet the ground is.
uniform vec4 _Water = vec4(0);

// How hard it rains, and seconds, for the rings of its drops and the light that plays on water.
uniform float _Drops = 0, _WetTime = 0;

// Pixels inland from a strait to the first puddle, and how many down from the surface rain soaks at most.
const float BEACH = 40.0, SOAKED = 43.0;

// What a puddle's surface has of its own light at night, and what its depth leaves of the sky's colours.
const vec3 NIGHT_RIM = vec3(0.09, 0.13, 0.19), DEEP = vec3(0.14, 0.24, 0.30);

// How many pixels of water stand here. Hollows of all sizes fill as the ground gets wetter, and some run together.
float depth(float x) {
    float bed = 0.62 * hills(x / 47.0) + 0.3 * hills(x / 17.0 + 9.0) + 0.08 * hills(x / 4.0);
    return floor(smoothstep(0.25, 0.75, _Water.a) * mix(5.0, 11.0, hills(x / 31.0 + 5.0)) * smoothstep(0.45, 0.6, bed) + 0.4);
}

// Short dashes of light that open and close on the water, now here, now there.
bool glints(vec2 at, float deep) {
    float cell = floor(at.x / 19.0), turn = _WetTime / 1.7 + chance(cell), part = fract(turn);
    float off = abs(at.x - 19.0 * cell - floor(4.0 + 11.0 * chance(cell + 37.0 * floor(turn))) - 0.5);
    return deep > 2.0 && part < 0.36 && floor(-at.y) == 1.0 && off < (part > 0.08 && part < 0.28 ? 3.0 : 1.5);
}

// The ring of a drop, seen from the side: two dark dashes that part.
bool ripples(vec2 at) {
    float cell = floor(at.x / 13.0), turn = _WetTime / 0.5 + chance(cell + 0.5), part = fract(turn);
    float off = abs(at.x - 13.0 * cell - floor(3.0 + 7.0 * chance(cell + 53.0 * floor(turn))) - 0.5);
    return chance(cell + floor(turn)) < _Drops && floor(-at.y) < 2.0 && abs(off - 1.0 - floor(4.0 * part)) < 1.0;
}

// Water shines along its surface, even under stars, and in dashes where it moves. There it mirrors lamps, too.
vec3 puddle(vec2 at, float deep) {
    float down = floor(-at.y), wave = hills(vec2(at.x / 8.0 + (mod(down, 2.0) - 0.5) * _WetTime, 5.0 * down));
    if (ripples(at)) return DEEP * _Water.rgb;
    if (down < 1.0) return 1.25 * _Water.rgb + NIGHT_RIM + 0.4 * pool(at);
    if (down < 0.7 * deep && wave > 0.72) return 0.8 * _Water.rgb + 0.4 * NIGHT_RIM + 0.3 * pool(at);
    return (_Water.rgb + 0.2 * NIGHT_RIM) * DEEP * (down > deep - 1.5 ? 0.35 : down > 0.5 * deep ? 0.65 : 1.0);
}

// Rain soaks the upper soil, which gets dark, and runs down in it in tongues. The ice below the winter's soil stays as it is.
vec3 soaked(vec3 land, vec2 at, float deep) {
    float down = -at.y, tongue = pow(hills(at.x / 5.0), 3.0);
    float reach = deep + _Water.a * (11.0 + 9.0 * (hills(at.x / 47.0) + tongue));
    if (down > reach + 3.0 || land.b > 2.5 * land.r && down > 6.0) return land;
    return land * (down > reach ? 0.7 : down < 1.0 ? 0.6 : 0.42);
}

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    float inland;
    vec4 c = land(at, inland);
    if (at.y < -SOAKED || inland < BEACH || burns(c.rgb)) return underLight(c, at);
    float deep = depth(at.x);
    if (-at.y > deep) return underLight(vec4(soaked(c.rgb, at, deep), c.a), at);
    vec3 seen = glints(at, deep) ? mix(_Water.rgb, vec3(1.0), 0.6) : puddle(at, deep);
    return vec4(seen, c.a * tint.a);
}
