// A row of clouds along the ground, at even distances and of one colour, mixed into one picture. Each has a bright crest and a
// shaded belly, in flat tones.
#cells world
#include Light
#include LitFrom

// The middle of each cloud in the world, and 1 by its radii; then where the first has its place in the row, from one to the next,
// and whether they are long banks of mist, not billows of dust.
uniform vec4 _Clouds[128];
uniform vec4 _Row = vec4(0, 1, 0, 0);

// Number of places to each side that a bank of mist still reaches, however it sways, and a billow. HazeRow.cs has the first, too.
const int REACH = 3, NEAR = 2;

// Where the billows of a cloud lie, by its radii, and how large they are next to its height.
const vec3 BILLOWS[4] = vec3[](vec3(-0.62, -0.2, 0.54), vec3(-0.22, 0.35, 0.52), vec3(0.2, 0.0, 0.72), vec3(0.62, -0.15, 0.5));

// Where the sky lights a billow, and how far from there its crest and its body reach.
const vec2 TO_SKY = vec2(-0.25, 0.5);
const float CREST = 0.55, BODY = 1.0;

// The light on a crest, on a body and on a belly.
const vec3 TONES = vec3(1.8, 1.3, 0.85);

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    if (at.y < 0.0) return vec4(0.0);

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
    vec2 nearest = vec2(9.0);

    // Small waves, which go with the row, keep the billows from being circles.
    float along = 2.0 * PI * (at.x - _Row.x) / _Row.y;
    at += vec2(1.5 * sin(0.45 * at.y + 3.0 * along), 1.8 * sin(4.0 * along + 0.3 * at.y));
    for (int i = -billows; i <= billows; i++) {
        vec4 cloud = _Clouds[clamp(here + i, 0, 127)];
        vec2 off = (at - cloud.xy) * cloud.zw, round = vec2(0.88 * cloud.w / cloud.z, 1.0);
        float own = fract(cloud.z * 3571.0);
        for (int k = 0; k < 4; k++) {
            vec2 away = (off - BILLOWS[k].xy) * round / (BILLOWS[k].z * (0.75 + 0.5 * fract(own + 0.38 * float(k))));
            float deep = 1.0 - dot(away, away);
            nearest = deep > most ? away : nearest;
            most = max(most, deep);
        }
        // They stand in dust that reaches down to the ground.
        if (off.y < 0.0 && abs(off.x) < 0.9) most = max(most, 0.001);
    }
    if (most <= 0.0) return vec4(0.0);
    if (billows > 0) {
        float dim = length(nearest - TO_SKY);
        tone = dim < CREST ? TONES.x : dim < BODY ? TONES.y : TONES.z;
    }
    vec3 pale = mix(tint.rgb, vec3(luma(tint.rgb)), 0.25);
    return vec4(min(pale * lit() * tone, 1.0), min(tint.a * 2.0, 0.85));
}
