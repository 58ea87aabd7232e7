// Deaths: bodies that burn away or break into pieces, and all that flies off them. The game only turns the clock.
#include Light
#include LitFrom
#include Weave

#both
uniform float _T = 0;                // seconds since it began
uniform float _Gravity = 330;
uniform float _Seed = 1;
uniform float _Mode = 0;             // 1 a laser burns the body, 2 fire does, 3 flames on a living one
uniform vec4 _TexSize = vec4(1, 1, 0, 0);
uniform vec4 _Rect = vec4(0);        // the picture's part of the sheet: left, bottom, right, top
uniform float _Jerk = 0;
uniform vec4 _Burn = vec4(0);        // char, how far it has burnt, strength of the flames, how much of the body they cover
uniform vec4 _Hit = vec4(0);
uniform vec4 _Fall = vec4(0);        // when the body falls, how deep, when it lands, how fast the burn spreads
uniform vec4 _Holes[10];             // place, size, time
uniform float _HoleN = 0;
uniform float _Cell = 8;             // the size of a piece, and when the pieces part
uniform float _Split = 0;
uniform float _Bounce = 0;
uniform float _Hold = 0.3;           // how long pieces lie before they crumble

const vec3 FLAMES[5] = vec3[](vec3(1, 0.96, 0.67), vec3(1, 0.69, 0.24), vec3(0.91, 0.38, 0.14), vec3(0.59, 0.17, 0.12), vec3(0.2, 0.14, 0.17));
const vec3 CHAR = vec3(0.1, 0.07, 0.086), GORE = vec3(0.52, 0.05, 0.29);

#vertex
flat out vec4 kept;     // the kind, then of a piece its cell and when it lies still; of a particle how much of its life is over

// Where it is after so long, and when it has come to rest. It falls to the floor, hops once if it may, and lies.
vec2 thrown(vec2 from, vec2 v, float t, float floorY, bool hops, out float rest) {
    float h = max(from.y - floorY, 0.0), land = (v.y + sqrt(max(v.y * v.y + 2.0 * _Gravity * h, 0.0))) / _Gravity;
    float up = hops ? 0.3 * (_Gravity * land - v.y) : 0.0, hop = 2.0 * up / _Gravity, after = clamp(t - land, 0.0, hop);
    rest = land + hop;
    float fly = min(t, land);
    return from + vec2(v.x * (fly + 0.5 * after), v.y * fly - 0.5 * _Gravity * fly * fly + up * after - 0.5 * _Gravity * after * after);
}

// Throws back what would have gone through the wall.
float walled(float x, float from, vec2 wall) {
    return wall.y > 0.5 && (x - wall.x) * (from - wall.x) < 0.0 ? wall.x - 0.4 * (x - wall.x) : x;
}

void piece() {
    vec2 from = channel2.xy, corner = channel3.xy;
    float t = _T - max(channel1.x, _Split), rest = 0.0;
    if (t <= 0.0) {
        at.x += _Jerk;
        kept = vec4(0, channel3.zw, 1000);
        return;
    }
    vec2 p = thrown(from, channel2.zw, t, min(from.y, channel1.z + channel4.z), _Bounce > 0.5, rest);
    float turn = channel1.y * min(t, rest), c = cos(turn), s = sin(turn);
    p.x = walled(p.x, from.x, channel4.xy);
    at.xy = floor(p) + 0.5 + mat2(c, s, -s, c) * corner;
    kept = vec4(0, channel3.zw, max(channel1.x, _Split) + rest);
}

void particle(float kind) {
    float t = _T - channel1.x, life = channel1.y, rest;
    vec2 p = channel2.xy, v = channel2.zw;
    if (kind > 3.5) p += v * t + vec2(2.0 * sin(5.0 * t + p.x), 6.0 * t * t);
    else p = thrown(p, v, t, min(p.y, channel4.z), false, rest);
    p.x = walled(p.x, channel2.x, channel4.xy);
    at.xy = floor(p) + (t < 0.0 || t >= life ? vec2(0) : channel0.xy * channel1.z);
    kept = vec4(kind, t / max(life, 0.001), 0, 0);
}

void move() {
    float kind = channel1.w;
    if (kind > 1.5) particle(kind);
    else if (kind < 0.5) piece();
    else {
        kept = vec4(1, 0, 0, 0);
        float t = max(_T - _Fall.x, 0.0);
        if (_Mode < 2.5) at.y -= floor(min(_Fall.y, 0.5 * _Gravity * t * t));
    }
}

#fragment
flat in vec4 kept;

vec4 body(vec2 at) {
    return at.x < _Rect.x || at.y < _Rect.y || at.x >= _Rect.z || at.y >= _Rect.w ? vec4(0) : texelFetch(_MainTex, ivec2(at), 0);
}

// The texel under this place, from the middle of its pixel: what turns stays crisp.
vec2 under(vec2 place) {
    vec2 dx = dFdx(uv) / dFdx(spot.x), dy = dFdy(uv) / dFdy(spot.y);
    return floor((uv + dx * (place.x - spot.x) + dy * (place.y - spot.y)) * _TexSize.xy) + 0.5;
}

vec2 pixel() { return floor(spot) + 0.5; }

vec3 flame(float cold) { return toLinear(FLAMES[clamp(int(cold * 5.0), 0, 4)]); }

vec4 paintPiece() {
    vec2 t = under(pixel()), q = t / _Cell;
    vec2 ragged = vec2(hills(t / 2.7 + 7.0), hills(t / 2.7 + 31.0)) - 0.5;
    if (floor(q + 0.55 * ragged) != kept.yz) discard;
    vec4 c = body(t);
    if (c.a < 0.5) discard;
    for (int i = 0; i < int(_HoleN); i++) {
        vec4 hole = _Holes[i];
        if (_T < hole.w) continue;
        float far = distance(t, hole.xy) + 0.9 * chance(t + _Seed) - hole.z;
        if (far < 0.0) discard;
        if (far < 1.4) c.rgb = _T - hole.w < 0.08 ? flame(0.1) : toLinear(GORE);
    }
    // It lies for a while and crumbles.
    if (chance(t * 1.7 + _Seed) < (_T - kept.w - _Hold) / 0.95) discard;
    return vec4(c.rgb * lit(), c.a);
}

// A front runs outward from the wound. Behind it stays a burnt shell, which falls and sinks to ash.
vec4 paintBurnt() {
    vec2 p = pixel();
    float lain = _T - _Fall.z, high = mix(1.0, 0.16, smoothstep(0.0, 0.35, lain));
    if (lain > 0.0) p.y = p.y / high;
    vec2 t = under(p);
    vec4 c = body(t);
    if (c.a < 0.5 || lain > 0.0 && spot.y < 0.0) discard;
    float grain = chance(t + _Seed), lump = hills(t / 2.5 + _Seed);
    float behind = _T * _Fall.w - distance(t, _Hit.xy) + 5.0 * (lump - 0.5);
    if (behind < 0.0) return vec4(c.rgb * lit(), c.a);
    if (behind < 7.0) return vec4(flame(behind / 7.0 * 0.8), 1);
    float eaten = 0.35 * smoothstep(7.0, 30.0, behind) + 0.25 * smoothstep(0.0, 0.35, lain) + clamp((lain - 1.3) / 0.8, 0.0, 1.0);
    if (mix(lump, grain, 0.5) < eaten) discard;
    float ember = hills(t / 2.0 + vec2(0, 3.0 * _T) + 50.0);
    if (ember > 0.72 + 0.2 * clamp(_T - 0.4, 0.0, 1.4)) return vec4(flame(0.45 + 0.3 * grain), 1);
    return vec4((toLinear(CHAR) + 0.1 * c.rgb) * lit(), 1);
}

// Flames lick up from what still burns below this texel: the whole body, or only where it is just burning away.
float licks(vec2 t, float strength, float cover, bool away) {
    float best = 0.0;
    for (int i = 0; i < 7; i++) {
        vec2 from = t - vec2(floor(1.6 * sin(0.5 * t.y - 9.0 * _T + _Seed) * float(i) / 4.0), 2 * i);
        float share = (from.y - _Rect.y) / max(_Rect.w - _Rect.y, 1.0);
        float when = chance(floor(from / 2.0) + _Seed) * 0.45 + (1.0 - share) * 0.55;
        bool burns = away ? _Burn.y > when - 0.3 && _Burn.y < when + 0.1 : hills(from / 6.0 + _Seed) < cover * 1.05;
        if (burns && body(from).a > 0.5) best = max(best, 1.0 - float(i) / 7.0);
    }
    float tongues = hills(vec2(t.x / 2.3 + _Seed, t.y / 4.0 - 7.0 * _T));
    return best * strength - 0.85 * (1.0 - tongues);
}

// The flames on a living body. Deep inside it only the hottest tongues show, so that the creature can still be told.
float flames(vec2 t, float cover) {
    return licks(t, 0.95 * _Burn.z, cover, false) - 0.12 - 0.25 * (body(t + vec2(0, 3)).a + body(t + vec2(0, 7)).a) * body(t).a;
}

// The body burns away from the top down. What the fire hasn't eaten yet goes on burning as it did in life.
vec4 paintBurning() {
    vec2 t = under(pixel());
    float share = (t.y - _Rect.y) / max(_Rect.w - _Rect.y, 1.0), when = hills(t / 2.2 + _Seed) * 0.45 + (1.0 - share) * 0.55;
    float heat = licks(t, 0.5 + 0.8 * _Burn.z, 0.0, true);
    if (_Burn.y < when) heat = max(heat, flames(t, 1.0));
    if (heat > 0.0 && spot.y >= 0.0) return vec4(flame(0.72 - 0.78 * heat), 1);
    vec4 c = body(t);
    if (c.a < 0.5 || _Burn.y > when) discard;
    if (_Burn.y > when - 0.07) return vec4(flame(0.3 + 0.5 * chance(t)), 1);
    float dark = clamp(0.35 + _Burn.x * (_Burn.y - when + 0.6), 0.55, 0.92);
    return vec4(mix(c.rgb, toLinear(CHAR), dark) * lit(), c.a);
}

vec4 paintFlames() {
    vec2 t = under(pixel());
    float heat = flames(t, _Burn.w);
    if (heat > 0.0) return vec4(flame(0.7 - 0.9 * heat), 1);
    if (body(t).a < 0.5 || hills(t / 6.0 + _Seed) > _Burn.w * 1.05) discard;
    return vec4(toLinear(CHAR) * lit(), _Burn.x * (0.65 + 0.35 * hills(t / 2.0 + _Seed)));
}

// Sparks and fire shine by themselves.
vec4 paintParticle() {
    vec3 c = tint.rgb;
    bool shines = c.r > 0.7 && c.g > 0.1 && c.b < 0.42;
    return vec4(shines ? c : c * lit(), clamp(4.0 * (1.0 - kept.y), 0.0, 1.0));
}

vec4 paint() {
    if (kept.x > 1.5) return paintParticle();
    if (kept.x < 0.5) return paintPiece();
    return _Mode < 1.5 ? paintBurnt() : _Mode < 2.5 ? paintBurning() : paintFlames();
}
