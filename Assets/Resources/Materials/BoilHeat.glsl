// The heat of a creature that boils in good air, laid over its picture: its hide is flushed, its back glows, and blisters swell
// and burst along it.
// Pale parts are bone, such as the mask on its face: there, and around its eyes, only the rim glows.
uniform float _Clock = 0;

const vec3 DEEP = vec3(0.62, 0.02, 0.04), HOT = vec3(1.0, 0.13, 0.06), BRIGHT = vec3(1.0, 0.42, 0.2),
    WHITE = vec3(1.0, 0.88, 0.72);

// Pixels down from the upper edge at which the heat ends.
const int DEPTH = 8;

float speck(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.547); }

bool bone(vec2 away) {
    vec4 there = pictureAt(away);
    return there.a > 0.5 && luma(there.rgb) > 0.4;
}

vec4 paint() {
    vec4 hide = picture();
    if (hide.a < 0.5) discard;
    float deep = float(DEPTH);
    for (int i = DEPTH - 1; i > 0; i--)
        if (pictureAt(vec2(0, i)).a < 0.5) deep = float(i);
    if (deep > 1.0 && (bone(vec2(0)) || bone(vec2(3, 0)) || bone(vec2(-3, 0)))) discard;
    // Outlines stay dark, or the body would look faded.
    vec4 flush = vec4(HOT, 0.3 * tint.a * smoothstep(0.01, 0.05, luma(hide.rgb)));
    // No more than the upper half of a thin body glows.
    if (deep >= float(DEPTH) || deep > 1.0 && pictureAt(vec2(0, -deep)).a < 0.5) return flush;

    // Blisters: half discs on the edge, each with a rhythm of its own.
    vec2 at = floor(spot);
    float column = floor(at.x / 7.0), age = fract(_Clock * (0.7 + 0.6 * speck(vec2(column, 1.0))) + speck(vec2(column, 2.0)));
    float far = length(vec2(at.x - 7.0 * column - 3.0, deep - 1.0)), r = 4.6 * age;
    if (far < r) return vec4(far > r - 1.2 ? WHITE : BRIGHT, tint.a);

    float flicker = speck(vec2(floor(at.x / 3.0), floor(at.y / 2.0) + floor(_Clock * 5.0)));
    float heat = 1.0 - (deep - 1.0) / (3.0 + 5.0 * flicker);
    if (heat <= 0.0) return flush;
    return vec4(heat > 0.8 ? BRIGHT : heat > 0.45 ? HOT : DEEP, tint.a * (heat > 0.45 ? 1.0 : 0.75));
}
