// The world as a traveller sees it: clear inside an oval, and beyond it blurred, torn and drowned in crimson.
#include Behind

uniform vec4 _Oval;     // its middle and half size, as shares of the view
uniform vec4 _Fx;       // strength, a factor for the tearing, the pattern's number, the farthest corner in ovals
uniform vec4 _Px;       // a pixel of the world as a share of the view
uniform vec4 _Shape;    // ovals to the full blur and to the full murk, pixels of blur at the edge, the tearing
uniform vec4 _Dark;     // the pulse of darkness, and the share of it that reaches the oval
uniform float _Murk = 0;

const vec3 MURK = vec3(0.035, 0.001, 0.012), CRIMSON = vec3(0.5, 0.016, 0.107);

// Pixels that a row is torn at most, and that the colours part.
const float TEAR = 14.0, PART = 1.5;

float hash(float row, float salt) {
    return fract(sin(dot(mod(vec2(row, _Fx.z + salt * 37.0), 289.0), vec2(12.9898, 78.233))) * 43758.5453);
}

// How much of a colour under the ground is the clot's own light, which the murk doesn't swallow.
float clotLight(vec3 c) {
    float crimson = smoothstep(0.08, 0.3, c.r - c.g) * smoothstep(0.0, 0.03, c.b - c.g);
    return spot.y < 0.0 ? max(crimson, smoothstep(0.8, 0.95, min(c.r, c.b))) : 0.0;
}

#pass premultiplied
vec4 paint() {
    vec2 here = onScreen();
    float ovals = length((here - _Oval.xy) / _Oval.zw), beyond = smoothstep(1.0, _Shape.x, ovals) * _Fx.x;
    float edge = clamp((ovals - 1.0) / (_Fx.w - 1.0), 0.0, 1.0), light = pow(1.0 - _Dark.x * mix(_Dark.y, 1.0, beyond), 2.2);
    if (beyond <= 0.0) return vec4(0.0, 0.0, 0.0, 1.0 - light);

    float wild = beyond * (0.3 + 0.7 * edge) * _Shape.w * _Fx.y, band = floor(spot.y / 3.0);
    float torn = hash(band, 1.0) < 0.16 * wild ? round((2.0 * hash(band, 2.0) - 1.0) * TEAR * wild) : 0.0;
    vec2 at = here + vec2(torn * _Px.x, 0.0), part = vec2(PART * wild * _Px.x, 0.0);
    vec3 sharp = behind(at);

    // Six looks around, each pixel turned its own way, pass for a soft blur.
    float turn = 2.0 * PI * fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.06711, 0.00584))));
    vec2 reach = _Px.xy * _Shape.z * beyond * (0.06 + 0.6 * edge * edge);
    vec3 seen = vec3(behind(at + part).r, sharp.g, behind(at - part).b);
    for (int i = 0; i < 6; i++)
        seen += behind(at + reach * vec2(cos(turn + float(i)), sin(turn + float(i))) * (0.4 + 0.12 * float(i)));
    seen /= 7.0;

    float thick = smoothstep(0.0, 1.0, sqrt(clamp((ovals - 1.0) / (_Shape.y - 1.0), 0.0, 1.0)));
    float murk = 1.0 - pow(1.0 - _Murk * _Fx.x * thick, 2.2);
    seen = mix(seen, MURK + CRIMSON * luma(seen) * (torn != 0.0 ? 1.6 : 0.9), murk);
    seen = mix(seen, sharp, 0.9 * clotLight(sharp));

    // The sea isn't in this picture, so it must come and go softly.
    float cover = 1.0 - pow(1.0 - beyond, 3.0);
    return vec4(seen * cover * light, 1.0 - (1.0 - cover) * light);
}
