// The sky of a flight, in the pixels of the art. From space the air is a thin bright bow over the globe; on the way down clouds
// close over that, the air swells until it fills the view, and single clouds rush by. Its first part is air, stars and sun, its
// second the globe and the clouds.
#include Weave

#both
uniform float _Part = 1, _Alt = 0, _Weight = 0, _Drift = 0, _StarShift = 0;
uniform float _SunX = 0.5, _SunDrop = 0, _Night = 0, _Cloud = 0;
uniform float _PlanetH = 360, _Aspect = 1.7777778;    // _PlanetH: the view's height in the art's pixels, at the base zoom

// How far the player's half of the screen lies above the middle of his view, in heights of the view.
uniform float _HalfUp = 0;
uniform vec4 _Top, _Mid, _Bot;
uniform float _Blue = 0, _RedK = 0;    // how far the air is healed, and how red the sky is, 0 to 1
uniform float _SunHigh, _SunEdge;    // shared by all materials

// The globe has a sector for each biome, and is turned so that one of them is on top.
uniform float _Spin = 0, _GlobeN = 1, _GlobeLook[8], _GlobeOxy[8];
uniform vec4 _GlobeBlue[8], _GlobeAcid[8];

// Altitudes between which the sea of clouds opens and shows it.
const float GLOBE_FROM = 5200.0, GLOBE_TO = 8200.0;
const float TAU = 6.2831853;

int sector(float n) { return int(mod(n, max(_GlobeN, 1.0)) + 0.5); }

#vertex
// The air from the horizon up; the clouds' shadow, body and light.
flat out vec3 glow, low, mid, high, dim, body, bright;

// The horizon's height, how much it bends and how thick the air over it is, in views; how far the sea of clouds has come apart.
flat out vec4 shape;

// The air's colours by night, at dawn and at noon: at the horizon, low over it, higher, and at the top.
const vec3 SICK[12] = vec3[](
    vec3(0.17, 0.31, 0.26), vec3(1.00, 0.81, 0.55), vec3(0.96, 0.94, 0.68),
    vec3(0.10, 0.21, 0.19), vec3(0.94, 0.64, 0.42), vec3(0.82, 0.86, 0.62),
    vec3(0.05, 0.13, 0.14), vec3(0.55, 0.60, 0.38), vec3(0.55, 0.71, 0.47),
    vec3(0.03, 0.06, 0.10), vec3(0.19, 0.33, 0.26), vec3(0.26, 0.46, 0.36));
const vec3 GOOD[12] = vec3[](
    vec3(0.22, 0.33, 0.54), vec3(1.00, 0.84, 0.62), vec3(0.92, 0.92, 0.82),
    vec3(0.13, 0.22, 0.41), vec3(0.96, 0.60, 0.54), vec3(0.69, 0.82, 0.82),
    vec3(0.08, 0.13, 0.29), vec3(0.56, 0.47, 0.68), vec3(0.45, 0.67, 0.80),
    vec3(0.05, 0.08, 0.20), vec3(0.20, 0.25, 0.55), vec3(0.22, 0.42, 0.72));

// Altitudes between which the ground's colours fade from the air, and what is left of them above.
const float GROUND_FROM = 700.0, GROUND_TO = 3400.0, GROUND_LEFT = 0.15;

// How a closed sky tints poisoned air by day, like in Air.part.
const vec3 SICK_STORM = vec3(0.56, 0.75, 0.76);

vec3 weathered(vec3 c) {
    c = mix(c, vec3(luma(c)) * vec3(0.84, 0.87, 0.92), 0.8 * _Cloud);
    return c * mix(vec3(1.0), SICK_STORM, _Cloud * (1.0 - _Night) * (1.0 - _Blue));
}

vec3 hourOf(int i) { return mix(SICK[i], GOOD[i], _Blue); }

vec3 clean(int band) {
    return mix(mix(hourOf(3 * band + 1), hourOf(3 * band + 2), clamp(_SunHigh, 0.0, 1.0)), hourOf(3 * band), _Night);
}

// Low down the air has the colours of the ground's sky. Higher up it is cleaner, and they only tinge it. At midnight they are
// nearly black, so the air keeps more of its own. A red sky is red all the way up.
vec3 band(int band, vec4 ground) {
    float most = mix(0.8, 0.4, max(-_SunHigh, 0.0)), share = mix(most, GROUND_LEFT, smoothstep(GROUND_FROM, GROUND_TO, _Alt));
    return weathered(mix(clean(band), toGamma(ground.rgb), mix(share, 0.8, _RedK)));
}

// By day, clouds are paler than the air, or they would look like leaves in a poisoned sky.
vec3 paler(vec3 air, vec3 sick, vec3 good, float share) {
    return mix(air, luma(air) * mix(sick, good, _Blue), share * mix(1.0 - _Blue, 1.0, clamp(_SunHigh, 0.0, 1.0)));
}

// Over a poisoned biome the air is green, over a healed one blue.
vec3 haloOf(float n) { return toGamma(mix(_GlobeAcid[sector(n)].rgb, _GlobeBlue[sector(n)].rgb, _GlobeOxy[sector(n)])); }

void move() {
    float day = 1.0 - _Night, up = smoothstep(1000.0, 6800.0, _Alt);
    high = band(3, _Top);
    mid = band(2, _Mid);
    low = band(1, _Bot);
    glow = band(0, _Bot);
    dim = paler(mix(high, mid, 0.6), vec3(0.98, 1.02, 0.94), vec3(0.96, 0.99, 1.08), 0.45);
    body = paler(mix(mid, low, 0.7), vec3(1.10, 1.03, 0.88), vec3(1.05, 1.04, 1.02), 0.65);
    bright = mix(glow, vec3(1.0, 0.97, 0.90), 0.45 * day);

    float over = _Spin / TAU * _GlobeN, globe = smoothstep(GLOBE_FROM, GLOBE_TO, _Alt);
    vec3 halo = mix(haloOf(floor(over)), haloOf(floor(over) + 1.0), fract(over)) * mix(0.4, 1.0, day);
    glow = mix(glow, halo, 0.35 * globe);
    low = mix(low, halo * vec3(0.66, 0.8, 0.85) + vec3(0.0, 0.0, 0.14), 0.7 * globe);
    mid = mix(mid, halo * vec3(0.25, 0.42, 0.55) + vec3(0.02, 0.06, 0.24), 0.75 * globe);
    high = mix(high, high * vec3(0.5, 0.5, 0.6), globe);
    shape = vec4(mix(0.33, 0.2, up), mix(0.01, 0.16, up), mix(0.5, 0.1, sqrt(up)) - 0.04 * globe,
        1.0 - smoothstep(900.0, 7000.0, _Alt));
}

#fragment
flat in vec3 glow, low, mid, high, dim, body, bright;
flat in vec4 shape;
#include Ringed
uniform sampler2D _Stars;

const vec3 SPACE = vec3(0.027, 0.035, 0.086), SUN = vec3(1.0, 0.988, 0.918);

// Altitudes between which single clouds hang.
const float CLOUDS_FROM = 700.0, CLOUDS_TO = 3700.0;
const int BANKS = 5, PUFFS = 7;

// Places are counted in heights of the view, from the middle of the lower edge of what the player sees of it.
float horizon(float x) { return shape.x - shape.y * x * x; }

// Low down the sun stands where the ground's sky has it; from high up it is seen lower, with the horizon.
vec2 sunAt() {
    float aside = 2.0 * _SunX - 1.0, x = aside * _Aspect / 2.0;
    return vec2(x, 1.0 - mix(0.18, _SunEdge, aside * aside) - _SunDrop - abs(_HalfUp));
}

// Most stars are at the top of what the player sees.
vec3 stars(ivec2 cell) {
    if (behindRinged()) return vec3(0.0);
    ivec2 size = textureSize(_Stars, 0);
    int rows = 2 * size.y - 2, top = int(_PlanetH * (1.0 + _HalfUp - abs(_HalfUp)) + max(9000.0 - _Alt, 0.0) * 0.006);
    int down = (top - cell.y + rows) % rows;
    vec3 map = texelFetch(_Stars, ivec2((cell.x + int(_StarShift + 4096.0)) % size.x, abs(size.y - 1 - down)), 0).rgb;
    return vec3(1.1, 1.14, 1.2) * sqrt(map.r) + vec3(0.10, 0.13, 0.24) * sqrt(map.b);
}

vec3 air(ivec2 cell, vec2 at) {
    float over = max(at.y - horizon(at.x) * smoothstep(600.0, 1900.0, _Alt), 0.0) / shape.z;
    float up = woven(cell, min(4.0 * pow(min(over / 2.6, 1.0), 0.55), 4.0 - shape.w * shape.w), 7.0);
    vec3 sky = up < 1.0 ? mix(glow, low, up) : up < 2.0 ? mix(low, mid, up - 1.0)
        : up < 3.0 ? mix(mid, high, up - 2.0) : mix(high, SPACE, up - 3.0);
    sky += stars(cell) * clamp(up - 2.4 + _Night, 0.0, 1.0) * (1.0 - _Cloud * shape.w);
    if (_SunX < 0.0) return sky;

    vec2 away = (at - sunAt()) * _PlanetH, wide = away / vec2(2.6, 0.9);
    // Seen from up here the sun still stands in the sky when its day begins and ends, so it comes and goes little by little.
    float shine = smoothstep(0.0, 0.03, 0.5 - abs(_SunX - 0.5)) * (1.0 - 0.9 * _Cloud * shape.w);
    float halo = 1.0 / (1.0 + dot(wide, wide) / mix(260.0, 1500.0, shape.w));
    sky = mix(sky, mix(low, bright, min(1.5 * halo, 1.0)), woven(cell, 0.95 * halo * shine, 16.0));
    return length(away) < 0.04 * _PlanetH ? mix(sky, SUN, shine) : sky;
}

// The outline of a row of round tops, each about 1 wide.
float tops(float x) {
    float most = 0.0;
    for (float i = -1.0; i <= 1.0; i++) {
        float n = floor(x) + i, r = 0.53 + 0.3 * chance(n), off = x - n - 0.5;
        most = max(most, sqrt(max(r * r - off * off, 0.0)));
    }
    return most - 0.78;
}

// The top of a bank: long swells, heaps on them, and small tops on those.
float bank(float x) { return 0.6 * hills(x * 0.23) - 0.1 + 1.0 * tops(x * 0.62) + 0.42 * tops(x * 1.9); }

// Banks behind each other, the nearest first. Low down they melt away.
vec4 sea(ivec2 cell, vec2 at) {
    float under = horizon(at.x) - at.y, there = smoothstep(900.0, 1900.0, _Alt);
    if (under < -0.02 || there == 0.0) return vec4(0.0);
    for (int i = BANKS; i >= 0; i--) {
        float near = float(i) / float(BANKS), size = (0.01 + 0.07 * near) * mix(0.45, 1.3, shape.w);
        float x = (at.x + _Drift * 0.0012 * near) / size + 37.0 * float(i);
        float y = (pow(near, 1.6) * mix(0.17, 0.32, shape.w) - under) / size;
        if (y > 0.65 || y > bank(x)) continue;

        // What has open air toward the sun is lit.
        float toSun = _SunX < 0.5 ? -1.0 : 1.0, deep = bank(x + 0.22 * toSun) - y;
        float lit = deep < 0.13 ? 1.0 : 0.75 * woven(cell, clamp(1.0 - 0.75 * deep, 0.0, 1.0), 4.0);
        float warm = _SunX < 0.0 ? 0.5 : 1.0 - 0.4 * abs(at.x - sunAt().x);
        vec3 shadow = mix(dim, mix(high, SPACE, 0.4 * (1.0 - shape.w)), near * 0.7);
        vec3 cloud = mix(shadow, mix(body, bright, woven(cell, lit * lit * warm * (1.0 - 0.4 * near), 8.0)), lit);
        return vec4(mix(cloud, mix(glow, low, 0.6), 0.75 * (1.0 - near) * (1.0 - near)), there);
    }
    return vec4(0.0);
}

// One plane of single clouds, each a heap of balls on a flat foot within a box of its own.
// "pace" is how many of the art's pixels the plane moves for each pixel of altitude.
vec4 heaps(ivec2 cell, vec2 at, float wide, float pace, float haze) {
    vec2 box = vec2(wide, wide * 0.55), place = at * _PlanetH + floor(vec2(_Drift * pace * 2.0, _Alt * pace));
    float row = floor(place.y / box.y), alt = ((row + 0.5) * box.y - 0.5 * _PlanetH) / pace;
    place.x += floor(chance(row + wide) * wide);
    vec2 which = vec2(floor(place.x / box.x), row);
    float lot = chance(which + wide);
    if (alt < CLOUDS_FROM || alt > CLOUDS_TO || lot > 0.3 + 0.5 * _Cloud) return vec4(0.0);

    vec2 own = (place - which * box - vec2(0.5, 0.12) * box) / (wide * (0.7 + 0.3 * chance(lot)));
    if (own.y < -0.03 || own.y > 0.36) return vec4(0.0);
    vec2 key = normalize(vec2(_SunX < 0.5 ? -1.0 : 1.0, 0.9));
    float lit = -9.0;
    for (int i = 0; i < 2 * PUFFS; i++) {
        float n = lot * 91.0 + float(i), front = float(i / PUFFS), x = (float(i % PUFFS) + chance(n)) / float(PUFFS) * 2.0 - 1.0;
        float tall = 1.0 - abs(x), r = (0.035 + tall * (0.05 + 0.06 * chance(n + 0.3))) * (1.0 - 0.3 * front);
        vec2 away = (own - vec2(0.38 * x, 0.012 + tall * (1.0 - front) * 0.15 * chance(n + 0.7))) / vec2(1.25 * r, r);
        if (dot(away, away) < 1.0) lit = 0.2 + 0.36 * dot(away, key) + 3.2 * own.y;
    }
    if (lit < -1.0 || own.y < -0.012 - 0.018 * hills(own.x * 14.0 + lot * 50.0)) return vec4(0.0);
    lit = woven(cell, clamp(lit, 0.0, 1.0), 4.0);
    return vec4(mix(lit < 0.5 ? mix(dim, body, 2.0 * lit) : mix(body, bright, 2.0 * lit - 1.0), mix(mid, low, 0.5), haze), 1.0);
}

// For each look of a biome its lowest ground, its usual and its highest.
const vec3 LANDS[15] = vec3[](
    vec3(0.33, 0.28, 0.40), vec3(0.55, 0.42, 0.42), vec3(0.76, 0.60, 0.48),    // wastes
    vec3(0.66, 0.38, 0.28), vec3(0.86, 0.62, 0.36), vec3(0.97, 0.83, 0.54),    // desert
    vec3(0.30, 0.48, 0.66), vec3(0.68, 0.78, 0.88), vec3(0.93, 0.96, 0.98),    // winter
    vec3(0.10, 0.28, 0.52), vec3(0.14, 0.46, 0.62), vec3(0.42, 0.68, 0.40),    // islands
    vec3(0.20, 0.24, 0.36), vec3(0.36, 0.38, 0.48), vec3(0.58, 0.57, 0.62));   // city
const int CITY = 4;
const vec3 GREEN = vec3(0.32, 0.58, 0.34), WINDOWS = vec3(1.0, 0.78, 0.42);

float relief(vec2 at) { return 0.52 * hills(at) + 0.3 * hills(at * 2.3 + 7.0) + 0.18 * hills(at * 5.7 + 19.0); }

// Size of a biome on the relief's map, and how far below the horizon its near edge lies.
const vec2 BIOME = vec2(26.0, 8.5);
const float DEEP = 0.2;

// Like chance(), but without a sine, which is slow where no graphics card helps.
float lot(float n) {
    float part = fract(n * 0.1031);
    part *= part + 33.33;
    return fract(2.0 * part * part);
}

// The colour of a point of the city, and in alpha how brightly it shines. Each district lies in rings around a cluster of towers.
// near: 0 at the horizon, 1 in front. parks: share of the good air.
vec4 city(ivec2 cell, vec2 place, float x, float near, float parks) {
    const vec2 DISTRICT = vec2(5.2, 3.1);
    const float RING = 0.36;
    const vec3 DARK = LANDS[3 * CITY], MIDDLE = LANDS[3 * CITY + 1], PALE = LANDS[3 * CITY + 2];
    float row = floor(place.y / DISTRICT.y), shift = 0.43 * row * DISTRICT.x, block = floor((place.x + shift) / DISTRICT.x);
    vec2 inside = place + vec2(shift, 0.0) - vec2(block, row) * DISTRICT;
    vec2 off = inside - DISTRICT * (0.35 + 0.3 * lot(block + 17.0 * row));

    // The towers stand upright on the screen, each 4 pixels wide: so their foot is looked for there, in pixels from here.
    float foot = near - off.y / BIOME.y, footX = (x * (1.0 - 0.3 * near) - 2.0 * off.x / BIOME.x) / (1.0 - 0.3 * foot);
    float right = floor((x - footX) * _PlanetH), up = floor(DEEP * (foot * foot - near * near) * _PlanetH);
    float tower = floor(right / 4.0), side = right - 4.0 * tower, aside = abs(4.0 * tower + 2.0), size = 4.0 + 9.0 * foot;
    if (aside < size && up >= 0.0 && up < (1.8 * size - 1.5 * aside) * (0.35 + 0.8 * lot(tower + 7.0 * block)))
        return side > 2.5 ? vec4(0.6 * DARK, 0.0) : side > 1.5 ? vec4(MIDDLE, 0.0)
            : vec4(1.35 * PALE, side > 0.5 ? mod(up, 2.0) : 0.0);

    // Avenues are bright, streets dim. Both are one pixel wide at any distance.
    vec2 texel = BIOME / _PlanetH * vec2(0.5 - 0.15 * near, 0.5 / (DEEP * max(near, 0.05)));
    float r = max(length(off), 0.01), ring = floor(r / RING);
    float lanes = ring < 1.0 ? 8.0 : ring < 3.0 ? 16.0 : ring < 7.0 ? 32.0 : 64.0;

    // Share of a turn around the towers. It grows unevenly between the axes and the diagonals, which spares an arc tangent.
    float sum = max(abs(off.x) + abs(off.y), 0.01), rise = off.y / sum, turn = (off.x < 0.0 ? 3.0 - rise : 1.0 + rise) / 4.0;
    float turned = max(abs(off.y) * texel.x, abs(off.x) * texel.y) / (4.0 * sum * sum);
    bool circle = fract(r / RING) < max(abs(off.x) * texel.x, abs(off.y) * texel.y) / (r * RING);
    if (inside.x < 2.0 * texel.x || inside.y < texel.y || circle && mod(ring, 3.0) == 1.0 || fract(turn * 8.0) < turned * 8.0)
        return vec4(PALE, 1.0);
    if (circle || fract(turn * lanes) < turned * lanes) return vec4(0.7 * DARK, 0.3);

    float use = lot(ring + 31.0 * floor(turn * lanes) + 57.0 * block + 91.0 * row);
    if (use < 0.3 * parks) return vec4(mix(MIDDLE, GREEN, 0.7), 0.0);
    return vec4(use < 0.4 ? DARK : use < 0.75 ? MIDDLE : PALE, use > 0.75 && (cell.x + 2 * cell.y) % 4 == 0 ? 0.8 : 0.0);
}

// The ground below the horizon, which crowds together toward it.
vec3 globe(ivec2 cell, vec2 at, float under) {
    float near = sqrt(under / DEEP), along = 0.5 * at.x * (1.0 - 0.3 * near) + _Spin / TAU * _GlobeN;
    float border = 0.2 * (hills(vec2(near * 14.0, fract(along) * 20.0)) - 0.5), n = floor(along + border + 0.5);
    int k = sector(n), look = int(_GlobeLook[k] + 0.5);
    vec2 place = vec2(along - n, near) * BIOME + vec2(31.0 * float(k), 0.0);

    float height = relief(place), level = woven(cell, smoothstep(0.28, 0.72, height), 4.0);
    vec3 land = level < 0.5 ? mix(LANDS[3 * look], LANDS[3 * look + 1], 2.0 * level)
        : mix(LANDS[3 * look + 1], LANDS[3 * look + 2], 2.0 * level - 1.0);
    float lights = 0.0;
    if (look == CITY) {
        vec4 town = city(cell, place, at.x, near, _GlobeOxy[k]);
        land = town.rgb;
        lights = town.a;
    } else if (abs(height - 0.6) < 0.07 * _GlobeOxy[k]) land = mix(land, GREEN, 0.7);

    vec2 wind = vec2(along * 15.0 + _Drift * 0.002 + near * 3.0, near * 13.0 + 50.0);
    float cloud = woven(cell, smoothstep(0.6 - 0.2 * _Cloud, 0.78 - 0.2 * _Cloud, relief(wind)), 3.0);
    land = mix(land, vec3(0.93, 0.93, 0.95), 0.8 * cloud) * mix(vec3(0.92), vec3(0.2, 0.25, 0.44), _Night);
    if (cloud == 0.0) land = mix(land, WINDOWS, lights * mix(0.12, 0.95, _Night));
    return mix(land, mix(mid, low, 1.0 - near), woven(cell, 0.9 * pow(max(1.0 - near, 0.0), 1.5), 8.0));
}

// On the way down the sea of clouds closes over the globe, patch by patch.
vec4 below(ivec2 cell, vec2 at) {
    float under = horizon(at.x) - at.y, open = smoothstep(GLOBE_FROM, GLOBE_TO, _Alt);
    if (open == 0.0) return sea(cell, at);
    vec4 ground = under > 0.0 ? vec4(globe(cell, at, under), 1.0) : vec4(0.0);
    if (open == 1.0) return ground;
    vec4 banks = sea(cell, at);
    if (ground.a == 0.0) return vec4(banks.rgb, banks.a * (1.0 - open));
    if (banks.a == 0.0) return vec4(ground.rgb, open);
    return mix(banks, ground, woven(cell, clamp(2.0 * open - hills(at * vec2(6.0, 30.0)), 0.0, 1.0), 6.0));
}

vec4 clouds(ivec2 cell, vec2 at) {
    vec4 cloud = vec4(0.0);
    if (_Alt < CLOUDS_TO + 2400.0) {
        cloud = heaps(cell, at, 380.0, 0.62, 0.0);
        if (cloud.a == 0.0) cloud = heaps(cell, at, 200.0, 0.3, 0.3);
        if (cloud.a == 0.0) cloud = heaps(cell, at, 110.0, 0.15, 0.55);
    }
    return cloud.a > 0.0 ? cloud : below(cell, at);
}

vec4 paint() {
    vec2 cells = vec2(_Aspect, 1.0) * _PlanetH;
    ivec2 cell = ivec2(uv * cells);
    vec2 at = (vec2(cell) + 0.5 - vec2(floor(cells.x / 2.0), 0.0)) / _PlanetH;
    at.y -= _HalfUp + abs(_HalfUp);
    vec4 color = _Part < 1.5 ? vec4(air(cell, at), 1.0) : clouds(cell, at);
    return vec4(shown(color.rgb), color.a * _Weight);
}
