// The stars, each a small square of the sky's pixels with a colour and habits of its own, before the river of far suns.
#cells sky
#both
uniform vec4 _StarView;    // the sky's width and height in its pixels, how many of them the view has risen, how dark it is

#vertex
// Which share of the stars is seen, how bright, how large, and how white they may be.
uniform vec4 _StarA;
uniform vec4 _StarShare, _StarWarm, _StarCold, _StarGreen, _StarWhite;

// Some stars dim for a moment, some vanish, some flare: which share of them, every how many seconds, and for how long.
uniform vec4 _StarTw, _StarGh, _StarFl, _StarFl2, _StarFl3;
uniform vec4 _StarPolar, _StarPolar2, _StarPolarCol;
uniform vec4 _StarRiver;   // the river's colour
uniform float _StarTime;

flat out vec4 face;        // its colour, and how bright it is
flat out vec4 rays;        // how bright they are at the star and how far they reach; the glow between them; the river has a 1 here
out vec2 away;             // from the star, in the sky's pixels

const float FINE = 6.0;    // the settings count the pixels of a screen that has so many for each of the sky's

// Rows after which the sky repeats itself: those of the map, and all but the first and the last once more upside down.
const float SKY_ROWS = 510.0;
const float RIVER = -2.0, POLAR = -1.0;

float lot(float star, float what) { return fract(sin(star * 12.9898 + what * 78.233) * 43758.5453); }

// Seconds since this last began to happen to the star; below 0 while it is yet to come.
float since(float own, float every) {
    float turns = _StarTime / max(every, 0.1) + own * 97.0;
    return (fract(turns) - 0.5 * fract(floor(turns) * 0.618 + own)) * every;
}

float flare(float star, float bright) {
    float t = since(lot(star, 5.0), _StarFl.y);
    if (bright < _StarFl.z || lot(star, 4.0) > _StarFl.x || t < 0.0) return 0.0;
    return clamp(min(t / _StarFl2.x, 1.0 - (t - _StarFl2.x - _StarFl2.y) / _StarFl2.z), 0.0, 1.0);
}

float steady(float star) {
    if (lot(star, 1.0) > _StarA.x) return 0.0;
    float shine = 1.0;
    if (lot(star, 2.0) < _StarTw.x) shine -= _StarTw.w * sin(PI * clamp(since(lot(star, 3.0), _StarTw.y) / _StarTw.z, 0.0, 1.0));
    float t = since(lot(star, 7.0), _StarGh.y), gone = _StarGh.z + 1.0 + lot(star, 8.0) * (_StarGh.w - 1.0);
    if (lot(star, 6.0) < _StarGh.x && t > 0.0) shine *= clamp(max(1.0 - t / _StarGh.z, (t - gone) / _StarGh.z), 0.0, 1.0);
    return shine;
}

vec3 hue(float star) {
    float pick = lot(star, 9.0) * dot(_StarShare, vec4(1.0));
    vec3 own = pick < _StarShare.x ? _StarWarm.rgb : pick < _StarShare.x + _StarShare.y ? _StarCold.rgb
        : pick < _StarShare.x + _StarShare.y + _StarShare.z ? _StarGreen.rgb : _StarWhite.rgb;
    own += vec3(0.04, 0.0, -0.04) * _StarWarm.w * (2.0 * lot(star, 10.0) - 1.0);
    return toLinear(mix(own, vec3(1.0), _StarA.w * lot(star, 11.0)));
}

// A vertex comes with its star's column and row on the map, and with how far it is from there, how bright the star is, and its number.
void move() {
    float bright = channel0.z, star = channel0.w, size = _StarA.z;
    vec2 place = at.xy + 0.5;
    away = channel0.xy;
    if (star == POLAR) {
        place = floor(vec2(_StarPolar.x, 1.0 - _StarPolar.y) * _StarView.xy) + 0.5;
        size = 2.0 * _StarPolar.w / FINE;
        face = vec4(toLinear(_StarPolarCol.rgb), _StarPolar.z);
        rays = vec4(_StarPolar.z * _StarPolar2.x, _StarPolar.w * _StarPolar2.y, 0.0, 0.0);
    } else if (star == RIVER) {
        place = vec2(0.0, _StarView.z);
        face = vec4(toLinear(_StarRiver.rgb), 0.5 * _StarView.w);
        rays = vec4(0.0, 0.0, 0.0, 1.0);
    } else {
        float shine = steady(star) * _StarA.y, burst = flare(star, bright) * shine;
        face = vec4(hue(star), shine * bright + _StarFl3.x * burst);
        rays = vec4(_StarFl2.w * burst, _StarFl.w, _StarFl3.y * burst, 0.0);
        place.y = mod(place.y + _StarView.z, SKY_ROWS);
    }
    // A star is made of whole pixels of the sky. Its square grows with it and has room for its rays, while it has any.
    size = star == RIVER ? 1.0 : max(floor(size + 0.5), 1.0);
    rays.y = rays.y / (FINE * size) + 1.0;
    if (rays.x + rays.z > 0.0) away *= 2.0 * ceil(rays.y) - 1.0;

    // Nothing is drawn for a star that doesn't shine.
    if (face.a + rays.x + rays.z + rays.w > 0.0) place += (away * size + 0.5 * (size - 1.0)) * vec2(1.0, -1.0);
    at = vec3(place.x / _StarView.x - 0.5, 0.5 - place.y / _StarView.y, 0.0);
}

#fragment
#include Ringed
uniform sampler2D _Stars;

flat in vec4 face;
flat in vec4 rays;
in vec2 away;

vec4 paint() {
    if (behindRinged()) return vec4(0.0);
    vec2 off = abs(floor(away + 0.5));
    float far = off.x + off.y, shine = far < 0.5 ? face.a : min(off.x, off.y) < 0.5 ? rays.x * (1.0 - far / rays.y) : far < 2.5 ? rays.z : 0.0;
    if (rays.w > 0.5) {
        // Above the map's first row the river is mirrored, as the stars are.
        float row = away.y < 0.0 ? -away.y : away.y + 1.0;
        shine = face.a * sqrt(texelFetch(_Stars, ivec2(away.x, float(textureSize(_Stars, 0).y) - row), 0).b);
    }
    return vec4(face.rgb, clamp(shine, 0.0, 1.0) * _StarView.w);
}
