// The night over an empty save slot, in whole pixels: its sky from top to bottom, and a piece of the game's own map of stars.
uniform sampler2D _Stars;
uniform vec4 _Size, _Top, _Mid, _Bot, _Glow;    // _Glow: what the horizon adds
uniform float _Lit;        // how much the card is looked at
uniform float _UiTime;

const ivec2 PIECE = ivec2(300, 118);   // where the river of far suns crosses the map

vec4 paint() {
    ivec2 cell = ivec2(uv * _Size.xy);
    float high = (float(cell.y) + 0.5) / _Size.y;
    vec3 sky = high > 0.5 ? mix(_Mid.rgb, _Top.rgb, high * 2.0 - 1.0) : mix(_Bot.rgb, _Mid.rgb, high * 2.0);

    sky += _Glow.rgb * (1.0 - high) * (1.0 - high);

    vec3 there = toGamma(texelFetch(_Stars, cell + PIECE, 0).rgb);
    float own = fract(sin(dot(vec2(cell), vec2(12.9898, 78.233))) * 43758.5453);
    float twinkle = 0.65 + 0.35 * sin(_UiTime * (0.6 + 1.8 * own) + own * 40.0);
    vec3 stars = vec3(0.75, 0.87, 1.0) * there.r * twinkle + vec3(0.28, 0.38, 0.55) * there.b * 0.12;
    return vec4((sky + stars) * mix(0.35, 1.0, _Lit), picture().a * tint.a);
}
