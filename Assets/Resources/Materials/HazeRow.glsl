// A row of clouds along the ground, at even distances and of one colour, mixed into one picture: of soft mist that one sees
// through, or of dust with bright crests and shaded bellies in flat tones.
#cells world
#include Light
#include LitFrom
#include Roll
#include Weave

// The middle of each cloud in the world, and 1 by its radii; then where the first has its place in the row, from one to the next,
// whether they are long banks of mist, not billows of dust, and how far the wind has carried them.
uniform vec4 _Clouds[128];
uniform vec4 _Row = vec4(0, 1, 0, 0);

// Number of places to each side that a bank of mist still reaches, however it sways, and a billow. HazeRow.cs has the first, too.
const int REACH = 3, NEAR = 2;

// The light on mist; and on dust, from its crest down to the ground.
const float MIST = 1.3;
const vec4 DUST = vec4(2.6, 1.45, 0.85, 0.5);

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    if (at.y < 0.0) return vec4(0.0);

    // Of these two loops only one turns: a machine without a graphics card would carry out both sides of an "if".
    int here = int(floor((at.x - _Row.x) / _Row.y + 0.5)), banks = _Row.z > 0.5 ? REACH : -1, billows = _Row.z > 0.5 ? -1 : NEAR;
    int row = int(floor(at.y / 2.0));

    // Mist is drawn out into flat tongues, and is denser where its clouds lie over each other. It thins out towards the ground,
    // or it would end in a line on all that reaches into it.
    float clear = 1.0, tongue = 0.7 * (roll(ivec2(row, 0), 3) - 0.5);
    for (int i = -banks; i <= banks; i++) {
        vec4 cloud = _Clouds[clamp(here + i, 0, 127)];
        vec2 off = (at - cloud.xy) * cloud.zw + vec2(tongue, 0.0);
        float near = max(1.0 - dot(off, off), 0.0);
        clear *= 1.0 - near * near;
    }
    float most = woven(ivec2(at), 1.0 - clear, 4.0) * smoothstep(-2.0, 6.0, at.y), tone = MIST;

    // Dust lies in low, long billows, the lowest in front. The wind tears them into strokes, and they thin towards the top.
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
    return vec4(min(pale * lit() * tone, 1.0), banks > 0 ? tint.a * most : min(tint.a * 2.6, 0.9) * solid);
}
