// A jet of fire with all that belongs to it. Each part gives a heat; the hottest picks one of eight colours.
#include Weave
#include Light

// Place, share of its life, and fat, which is negative for a node that begins a strand.
uniform vec4 _FtNode[48];
uniform float _FtNodes;

// Place, radius, and what is left of it.
uniform vec4 _FtPuff[16];
uniform float _FtPuffs;
uniform vec4 _FtSplat[16];
uniform float _FtSplats;

// The heat of each pixel of ground; then the x of the first, the ground line, the clock and the jet's speed.
uniform float _FtPool[96];
uniform vec4 _FtPool0;

// Half width at the mouth and at the end, the power by which it grows, and how high the flames lick.
uniform vec4 _FtProf;

// The height of the ground's flames, the strengths of glow and flash, and a node's life.
uniform vec4 _FtProf2;

// The mouth, and 1 while it fires.
uniform vec4 _FtFlash;

const vec3 FIRE[8] = vec3[](
    vec3(122, 38, 28),  vec3(176, 58, 32),   vec3(216, 80, 36),   vec3(246, 124, 46),
    vec3(255, 168, 64), vec3(255, 210, 108), vec3(255, 240, 178), vec3(255, 253, 238));
const vec3 GLOW = vec3(1.0, 0.3, 0.05);

// The parts answer their heat in x, and their glow in y.
vec2 strands(vec2 at, float tongues) {
    vec2 best = vec2(0);
    for (int i = 0; i < int(_FtNodes); i++) {
        vec4 b = _FtNode[i], a = b.w > 0.0 && i > 0 ? _FtNode[i - 1] : b;
        vec2 way = b.xy - a.xy;
        float t = clamp(dot(at - a.xy, way) / max(dot(way, way), 0.001), 0.0, 1.0), lived = mix(a.z, b.z, t);
        float width = mix(_FtProf.x, _FtProf.y, pow(lived, _FtProf.z)) * abs(b.w) + 0.6;
        vec2 off = at - a.xy - way * t;
        float halo = 1.0 - length(off) / (width + 8.0);
        if (off.y > 0.0) off.y /= 1.0 + (_FtProf.w - 1.0) * lived * tongues;
        float heat = (1.0 - length(off) / (width * (0.8 + 0.6 * tongues))) * mix(1.5, 0.6, lived);
        best = max(best, vec2(heat, halo));
    }
    return best;
}

vec2 splats(vec2 at, float tongues) {
    vec2 best = vec2(0);
    for (int i = 0; i < int(_FtSplats); i++) {
        vec4 s = _FtSplat[i];
        vec2 off = (at - s.xy) / s.z;
        float halo = (1.0 - length(off - vec2(0, 1)) / 3.0) * s.w;
        if (off.y > 0.0) off.y /= 1.0 + 2.0 * tongues;
        best = max(best, vec2((1.0 - length(off) / (0.8 + 0.5 * tongues)) * (0.25 + 0.85 * s.w), halo));
    }
    return best;
}

float cell(int i) { return i >= 0 && i < 96 ? _FtPool[i] : 0.0; }

vec2 pool(vec2 at, float tongues) {
    int i = int(floor(at.x - _FtPool0.x));
    float up = at.y - _FtPool0.y, heat = sqrt(max(cell(i) - 0.02, 0.0));
    float around = (cell(i - 4) + cell(i - 2) + cell(i) + cell(i + 2) + cell(i + 4)) / 5.0;
    float flame = up < -1.0 ? 0.0 : heat * (0.4 + 0.8 * tongues) - abs(up) / _FtProf2.x;
    return vec2(flame, sqrt(around) * (1.0 - abs(up - 2.0) / (_FtProf2.x + 6.0)));
}

float smoke(vec2 at) {
    float dense = 0.0;
    for (int i = 0; i < int(_FtPuffs); i++)
        dense += max(1.0 - length(at - _FtPuff[i].xy) / (_FtPuff[i].z + 0.5), 0.0) * _FtPuff[i].w;
    return woven(ivec2(floor(at)), min(dense * 1.6, 1.0), 3.0);
}

#pass premultiplied
vec4 paint() {
    vec2 at = floor(spot.xy) + 0.5;
    float tongues = hills(vec2(mod(at.x, 512.0) * 0.42, at.y * 0.22 - mod(_FtPool0.z, 64.0) * 13.0));
    vec2 fire = max(max(strands(at, tongues), splats(at, tongues)), pool(at, tongues));
    float heat = max(fire.x, _FtFlash.z * _FtProf2.z * (1.0 - length(at - _FtFlash.xy) / (2.0 + 1.5 * tongues)));
    if (heat > 0.04) return vec4(shown(FIRE[int(min(sqrt(heat) * 7.6, 7.0))] / 255.0), 1.0);

    float veil = smoke(at) * 0.7, glow = max(fire.y, 0.0);
    return vec4(vec3(0.07, 0.065, 0.075) * light().rgb * veil + GLOW * glow * glow * _FtProf2.y, veil);
}
