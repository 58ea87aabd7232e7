// The sea before the islands. It mirrors what was drawn above it, row by row, each row swayed by the waves that pass it. Over the
// land's wall it paints the wet rows; in a strait it goes on back to the distant shore.
#cells world
#include Weave
#include Roll
#include Straits
#include Behind

uniform sampler2D _Noise;
uniform float _T, _Rough, _Flow;

// Heights of the water line, of the mirror's axis, and of a strait's far end: the lowest possible one, and the one it has.
uniform float _Level, _Axis, _FarTop, _FarShore;
uniform float _HorizonOff, _ViewSky, _SeamMist, _SeamRows;
uniform float _Swing, _Lift, _Strands, _BigLen, _BigRows, _BigFlow, _SmallLen, _SmallRows, _SmallFlow, _SmallShare;
uniform float _SwayLen, _SwayRows, _SwayFlow, _SwayGain, _FineLen, _FineRows, _FineFlow, _FineShare;
uniform float _BwAmp, _BwLen, _BwRows, _BwFlow, _BwRock, _BwRamp, _BwRate;
uniform float _Tint, _Deep, _Shore, _ShoreRows, _Wet, _WetDark, _Caust, _CaustTh, _SwashRows, _SwashPeriod, _RainRough, _RainMurk;
uniform vec4 _WaterColor, _Light, _RainColor, _PuffColor;

// What a secret room's film leaves of the street's light, and how black it has become.
uniform float _UnderFilm = 1, _SecretBlack = 0;

// A row of water shows so many rows of what stands above the ground line, or only feet would be seen in it.
const float SQUASH = 1.6;

// Heights and slopes of waves of this size, which take this share of the current. The noise has six of them each way.
vec4 waves(vec2 on, vec2 spots, float share) { return texture(_Noise, vec2(on.x - _Flow * share * _T, on.y) / (6.0 * spots)); }

#include WaterFoam

vec3 seen(vec2 at) { return behind(clamp(onScreen(at), size.zw, 1.0 - size.zw)); }

// The light on foam and water: they keep more of their own colours than other things do.
vec3 daylight() { return mix(_Light.rgb, vec3(max(_Light.r, max(_Light.g, _Light.b))), 0.5) * _UnderFilm; }

// What is nearer to the eye is larger and passes faster.
float nearness(float y) { return max(1.0 + (_Level - y) / max(eye.y + _HorizonOff - _ViewSky - _Level, 60.0), 0.5); }

vec2 onPlane(vec2 at) {
    float near = nearness(at.y);
    return vec2(eye.x + (at.x - eye.x) / near, (_Level - at.y) / near);
}

float sway(vec2 on, float down) {
    float wide = waves(on, vec2(_SwayLen, _SwayRows) * vec2(3.0, 5.0), _SwayFlow).r;
    float fine = waves(on + vec2(0.0, 0.35 * _T), vec2(_FineLen, _FineRows) * vec2(3.0, 9.0), _FineFlow).b;
    float rows = clamp((mix(wide, fine, _FineShare) - 0.5) * _SwayGain, -1.0, 1.0) * _Swing * 0.4;
    float big = waves(on + vec2(_BwRock * sin(_BwRate * _T), 0.0), vec2(_BwLen, 3.0 * _BwRows), _BwFlow).r * 2.0 - 1.0;
    return rows * (1.0 + _RainRough * _RainK + _Rough) + 0.7 * big * _BwAmp
        * mix(0.25, 1.0, clamp(down / max(_BwRamp, 1.0), 0.0, 1.0));
}

// The shore's wall is squashed most. Where a strait has none, the water shows the low sky instead.
vec3 mirrored(vec2 at, float down) {
    float wall = -_Axis / 2.0, y = down < wall ? _Axis + 2.0 * down : (down - wall) * SQUASH;
    bool open = down < 0.0 || y < 0.0 && offShore(vec2(at.x, y)) > 0.0;
    return seen(floor(vec2(at.x, open ? _FarShore * clamp(at.y / _Axis - 0.2, 0.1, 0.9) : y)) + 0.5);
}

vec3 surface(vec2 at, float down) {
    vec2 on = onPlane(at);
    vec4 big = waves(on + vec2(0.0, 0.3 * _T), vec2(_BigLen, _BigRows), _BigFlow),
        small = waves(on, vec2(_SmallLen, 2.0 * _SmallRows), _SmallFlow);
    float slope = 5.0 * (mix(big.g, small.a, _SmallShare) - 0.5), near = nearness(at.y);
    vec3 mirror = mirrored(vec2(at.x + floor(sway(on, down) * near + 0.5), at.y),
        max(down + trunc(slope * _Lift * 1.3), min(down, 0.5)));

    // The water's own colour is as bright as the sky that it lies under.
    vec3 sky = seen(vec2(eye.x - 0.9 * eye.w, eye.y + 0.8 * eye.w)) + seen(vec2(eye.x + 0.9 * eye.w, eye.y + 0.8 * eye.w));
    vec3 own = _WaterColor.rgb * mix(daylight() * 0.55, vec3(luma(sky)), 0.4);
    float deep = woven(ivec2(floor(at)), clamp(down / 70.0, 0.0, 1.0), 5.0);
    vec3 water = mix(0.88 * mirror, own, min(_Tint * (0.35 + _Tint) + _Deep * deep + _RainMurk * _RainK, 1.0));
    float strand = clamp(trunc(slope * 2.4), -2.0, 2.0) / 2.0;
    return water * (1.0 + _Strands * strand * (1.0 + _Rough));
}

// How white the water is here. "off" counts pixels from a strait's beach.
float foam(vec2 at, float down, float off) {
    vec2 on = onPlane(at), fine = onPlane(vec2((floor(spot.x / _FoamPixel) + 0.5) * _FoamPixel, at.y));
    float white = max(max(sparkles(fine), streaks(fine)) * (1.0 - 0.7 * _RainK), caps(on));
    if (off > 0.0) {
        float swash = (2.5 + 2.0 * sin(2.0 * PI * _T / _SwashPeriod + at.y * 0.35)) * _SwashRows * _StraitSlope;
        return off < swash * (0.5 + hills(at.y * 0.9 + _T)) && down < 2.0 ? max(white, 1.3 * _Foam) : white;
    }
    if (down > 16.0) return white;
    if (down < lapping(at.x)) white = max(white, _Foam);
    if (down < _ShoreRows) white = max(white, _Shore * (1.0 - floor(down) / _ShoreRows));
    return max(white, max(clumps(on), breakers(at, down)));
}

// The wall is dark where it is wet, and light from the ripples plays on it.
vec4 wetWall(vec2 at, float up, vec3 white) {
    if (up < lapping(at.x) - 1.2) return vec4(white, 1.0) * _Foam;
    float wet = max(1.0 - floor(up) / max(_Wet, 0.001), 0.0);
    float net = 2.4 * hills(vec2(at.x / 3.5 + 0.7 * _T, at.y / 1.5 - 0.5 * _T)) * hills(at.x / 11.0 - 0.6 * _T) - 0.07 * up;
    float fleck = up < _Wet + 3.0 && net > 0.5 + _CaustTh ? _Caust * 0.5 : 0.0;
    return vec4(mix(white, white * _WaterColor.rgb, 0.5) * fleck, _WetDark * wet);
}

vec4 water(vec2 at, float off, vec3 white) {
    float down = _Level - at.y;
    vec3 c = mix(surface(at, down), white, min(foam(at, down, off), 1.0) * 0.8);
    if (_RainK > 0.0) {
        vec2 drops = rain(onPlane(at), nearness(at.y));
        c = mix(mix(c, white, min(1.4 * drops.x, 1.0)), white * _RainColor.rgb, drops.y);
    }
    if (_Puffs > 0.0) c = mix(c, _PuffColor.rgb * _UnderFilm, puffs(at, down));
    return vec4(c, 1.0);
}

#pass premultiplied
vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    float up = at.y - _Level, off = up > -18.0 ? offShore(at) : -1.0;
    vec3 white = daylight();
    if (up > 0.0 && off <= 0.0 && up > _Wet + 3.0) discard;
    vec4 c = up > 0.0 && off <= 0.0 ? wetWall(at, up, white) : at.y < _FarShore ? water(at, off, white) : vec4(0.0);

    // Mist hides where the water meets the distance.
    float seam = (at.y - _FarShore) / max(_SeamRows, 0.1), mist = off > 0.0 ? _SeamMist * exp(-seam * seam) : 0.0;
    if (mist > 0.02) c = mix(c, vec4(mix(seen(vec2(at.x, _FarShore + 3.0)), white, 0.25), 1.0), mist);
    return vec4(c.rgb * (1.0 - _SecretBlack), c.a);
}
