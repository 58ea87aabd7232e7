// A row of clouds along the ground, at even distances and of one colour, mixed into one picture. Each has a bright crest and a
// shaded belly, in flat tones.
#cells world
#include Light
#include LitFrom
#include Roll

// The middle of each cloud in the world, and 1 by its radii; then where the first has its place in the row, from one to the next,
// whether they are long banks of mist, not billows of dust, and how far the wind has carried them.
uniform vec4 _Clouds[128];
uniform vec4 _Row = vec4(0, 1, 0, 0);

// Number of places to each side that a bank of mist still reaches, however it sways, and a billow. HazeRow.cs has the first, too.
const int REACH = 3, NEAR = 2;

// The light on a crest, on a body and on a belly of mist; and on dust, from its crest down to the ground.
const vec3 TONES = vec3(1.8, 1.3, 0.85);
const vec4 DUST = vec4(2.6, 1.45, 0.85, 0.5);

vec4 paint() {
    vec2 at = floor(spot) + 0.5;

    // Mist hangs over the edge of the ground in shallow waves.
    float edge = _Row.z > 0.5 ? -3.0 - 2.0 * sin((at.x - _Row.w) / 11.0) - 1.5 * sin((at.x - _Row.w) / 4.7) : 0.0;
    if (at.y < edge) return vec4(0.0);

    // Of these two loops only one turns: a machine without a graphics card would carry out both sides of an "if".
    int here = int(floor((at.x - _Row.x) / _Row.y + 0.5)), banks = _Row.z > 0.5 ? REACH : -1, billows = _Row.z > 0.5 ? -1 : NEAR;
    float most = 0.0, tone = TONES.z;
    for (int i = -banks; i <= banks; i++) {
        vec4 cloud = _Clouds[clamp(here + i, 0, 127)];
        vec2 off = (at - cloud.xy) * cloud.zw;

        // A bank runs out in long tips and has small waves on top.
        off.y = 1.3 * off.y + 0.1 * sin(at.x / 5.0 - cloud.x / 3.0) + 0.2 * sin(at.x / 17.0 + cloud.x / 5.0);
        float deep = 1.0 - pow(abs(off.x), 1.5) - off.y * off.y;
        if (deep <= most) continue;
        most = deep;
        tone = deep < 0.25 && off.y > 0.0 ? TONES.x : off.y > -0.1 ? TONES.y : TONES.z;
    }

    // Dust lies in low, long billows, the lowest in front. The wind tears them into strokes, and they thin towards the top.
    int row = int(floor(at.y / 2.0));
    float x = at.x - _Row.w, solid = 1.0, crest = 1000.0;
    float torn = roll(ivec2(int(floor(x / 34.0 + 7.0 * roll(ivec2(row, 0), 1))), row), 2);
    for (int i = -billows; i <= billows; i++) {
        vec4 cloud = _Clouds[clamp(here + i, 0, 127)];
        float off = (at.x + 16.0 * (torn - 0.5) - cloud.x) * cloud.z, own = fract(cloud.z * 3571.0);
        float top = (cloud.y + 1.0 / cloud.w) * (0.35 + 0.45 * own) * (1.0 - off * off);
        if (at.y > top * (0.8 + 0.45 * torn) || top > crest) continue;
        crest = top;
        most = 1.0;
        float deep = (top - at.y) / top;
        tone = top - at.y < 4.0 ? DUST.x : deep < 0.4 ? DUST.y : deep < 0.75 ? DUST.z : DUST.w;
        solid = deep < 0.0 ? 0.7 : 1.0;
    }
    if (most <= 0.0) return vec4(0.0);
    vec3 pale = mix(tint.rgb, vec3(luma(tint.rgb)), 0.25);
    return vec4(min(pale * lit() * tone, 1.0), min(tint.a * 2.6, 0.9) * solid);
}
