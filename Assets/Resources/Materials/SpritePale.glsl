// A lit picture that fades into the air before it: the more, the less of its own colours and contrasts is left.
#include Light
#include LitFrom
#include Rime

// The air's colour, and how much of it.
uniform vec4 _Pallor = vec4(1, 1, 1, 0);

// The night's hue and how much of it; then how much contrast and colour it leaves, and how light it is.
uniform vec4 _Night = vec4(1, 1, 1, 0);
uniform vec4 _NightK = vec4(0, 0, 0, 0);

// What counts as neither light nor dark; and how much lighter the night's air is than what stands in it.
const float MIDDLE = 0.1, AIRLIGHT = 5.0;

vec4 paint() {
    vec4 c = rimed(capped(picture())) * tint;
    vec3 seen = mix(c.rgb * lit(), _Pallor.rgb, _Pallor.a);
    float own = luma(c.rgb), dark = AIRLIGHT * _NightK.z * mix(1.0, own / MIDDLE, _NightK.x);
    vec3 night = dark * mix(_Night.rgb, c.rgb / max(own, 0.001), _NightK.y);
    return vec4(mix(seen, night, _Night.a), c.a);
}
