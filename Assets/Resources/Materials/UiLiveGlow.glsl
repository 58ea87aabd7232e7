// Light along the rim of the save slot in play. Three spots make it flare: their place in the picture's pixels, and their strength.
uniform vec4 _Size, _Glow, _SpotA, _SpotB, _SpotC;
uniform float _Fade;

const float REACH = 5.0, SPOT = 24.0;

float near(vec2 at, vec4 spot) {
    vec2 off = (at - spot.xy) / SPOT;
    return spot.z * exp(-dot(off, off));
}

#pass add
vec4 paint() {
    vec2 at = floor(uv * _Size.xy) + 0.5, inside = min(at, _Size.xy - at);
    float rim = exp(-min(inside.x, inside.y) / REACH);
    float shine = rim * (0.25 + 1.2 * (near(at, _SpotA) + near(at, _SpotB) + near(at, _SpotC)));
    return vec4(_Glow.rgb, clamp(shine, 0.0, 1.0) * picture().a * _Fade * tint.a);
}
