// Sunlight at the glassworks. _Mode 0 is a ray, 1 the flare where it touches, 2 a glint, 3 the glow of the melting plug.
uniform float _Mode = 0;
uniform float _Power = 1;
uniform float _Seed = 0;
uniform float _Clock = 0;

// A ray's length and half width; for the others, half the size of their square.
uniform float _Len = 1;
uniform float _Wid = 1;

// A ray: its start and way, the length of its soft end, and where it is gone if it touches nothing.
uniform vec4 _Origin;
uniform vec4 _Dir;
uniform float _Fade = 0;
uniform float _Far = 0;

// A flare: its age in seconds, and whether it lies on the ground.
uniform float _Since = 0;
uniform float _Ground = 0;

// The plug: its arch, the ground below the square's middle, and how far it has glowed up, sunk, spread and cooled.
uniform float _ArchW = 31;
uniform float _ArchH = 76;
uniform float _Floor = 0;
uniform float _Pre = 0;
uniform float _Front = 0;
uniform float _Bowl = 0;
uniform float _Melt = 0;
uniform float _Spread = 0;
uniform float _Cool = 0;

const vec3 WHITE = vec3(1.0, 0.96, 0.78), GOLD = vec3(1.0, 0.6, 0.13), EMBER = vec3(0.9, 0.16, 0.02);

float bell(float off, float width) { return exp(-off * off / (width * width)); }
float hash(vec2 p) { return fract(sin(dot(p, vec2(12.9898, 78.233)) + _Seed) * 43758.547); }

// White light that covers what is behind it, in a golden haze that is mostly added.
vec4 shine(float core, float haze) {
    core = min(core, 1.0);
    return vec4(WHITE * core + GOLD * haze * (1.0 - core), core + 0.45 * min(haze, 1.0) * (1.0 - core));
}

vec4 ray() {
    vec2 at = floor(spot.xy) + 0.5 - _Origin.xy;
    float along = dot(at, _Dir.xy), aside = dot(at, vec2(-_Dir.y, _Dir.x));
    float ends = smoothstep(0.0, 3.0, along) * smoothstep(-0.01, _Fade, _Len - along);
    if (_Far > 0.0) ends *= 1.0 - smoothstep(0.4 * _Far, _Far, along);
    float ripple = 0.85 + 0.15 * sin(along * 0.11 - _Clock * 7.0 + _Seed * 9.0);
    float mote = step(0.985, hash(floor(vec2(along - _Clock * 14.0, aside)))) * bell(aside, _Wid * 0.4);
    float haze = 0.5 * bell(aside, _Wid * 0.24) + 0.12 * bell(aside, _Wid * 0.5);
    return shine(0.9 * bell(aside, 0.5 + 0.6 * _Power) + 0.6 * mote, haze * ripple) * ends;
}

float star(vec2 at, float arm) {
    at = abs(at);
    return bell(min(at.x, at.y), 0.7) * pow(max(1.0 - max(at.x, at.y) / arm, 0.0), 1.5);
}

vec4 flare(vec2 at) {
    float burst = exp(-_Since * 5.0), size = _Len * (0.16 + 0.22 * burst) * (1.0 + 0.08 * sin(_Since * 17.0 + _Seed * 20.0));
    float r = length(at * vec2(1.0, 1.0 + 1.4 * _Ground));
    float ring = bell(r - _Len * 0.9 * (1.0 - burst), 1.0) * burst;
    float core = bell(r, size * 0.45) + ring + star(at, size * 3.0) * (1.0 - _Ground) * 0.6;
    return shine(core, 0.45 * bell(r, size * 1.3)) * (1.0 - _Ground * step(at.y, -2.0));
}

vec4 glint(vec2 at) {
    float arm = _Len * (0.85 + 0.15 * sin(_Clock * 3.0 + _Seed * 20.0));
    return shine(star(at, arm) + bell(length(at), 2.0), 0.4 * bell(length(at), _Len * 0.4));
}

vec4 melt(vec2 at) {
    at.y += _Floor;
    float side = at.x / _ArchW, front = _Front - _Bowl * (1.0 - side * side);
    float beyond = length(vec2(at.x, max(at.y - _ArchH + _ArchW, 0.0))) - _ArchW;
    float glass = step(beyond, 0.0) * step(0.0, at.y) * step(at.y, front), deep = max(front - at.y, 0.0);
    float runs = 9.0 + 7.0 * sin(at.x * 0.55) * sin(at.x * 0.23 + _Clock * 1.3);
    float hot = _Pre * (1.0 - _Cool);
    float edge = glass * hot * bell(deep, runs * 0.3), body = glass * _Pre * (0.7 * bell(deep, runs * 1.4) + 0.1 * _Melt);

    float pool = step(abs(at.x), _Spread) * step(-1.0, at.y) * step(at.y, 3.6 - 3.0 * pow(abs(at.x) / max(_Spread, 1.0), 4.0));
    float halo = 0.3 * _Pre * bell(length(vec2(at.x, (at.y - front) * 1.3)), 26.0) * smoothstep(-8.0, 0.0, at.y);
    float focus = bell(at.x, 1.0 + (_ArchH + 19.0 - at.y) * 0.1) * step(front, at.y) * step(at.y, _ArchH + 12.0) * hot;
    vec4 molten = vec4(mix(GOLD, EMBER, _Cool), 1.0) * pool * 0.9;
    return molten + shine(edge + 0.55 * focus, body + halo) * (1.0 - molten.a);
}

#pass premultiplied
vec4 paint() {
    vec2 across = uv * 2.0 - 1.0;
    vec4 color = _Mode < 0.5 ? ray()
        : _Mode < 1.5 ? flare(round(across * _Len))
        : _Mode < 2.5 ? glint(round(across * _Len))
        : melt(floor(across * vec2(_Len, _Wid)) + 0.5);
    return min(color, 1.0) * _Power * tint.a;
}
