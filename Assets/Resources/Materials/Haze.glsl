// Hot air: rows of what lies behind slip sideways by whole pixels, most near the hot thing, which is at the picture's upper edge.
#include Behind

// Pixels that a row slips at most, and the width of a pixel on the screen.
uniform float _Amp, _HazePxToUv, _HazeT;

vec4 paint() {
    vec2 cell = floor(spot);
    float across = sin(PI * uv.x), along = smoothstep(0.0, 0.6, uv.y);
    float wave = 0.65 * sin(cell.y * 0.9 - _HazeT * 11.0 + 1.5 * sin(cell.x * 0.17 + _HazeT * 2.3))
        + 0.45 * sin(cell.y * 0.37 - _HazeT * 6.1);
    float slip = floor(_Amp * sqrt(max(across, 0.0)) * along * wave + 0.5);
    if (slip == 0.0) discard;
    return vec4(behind(onScreen() + vec2(slip * _HazePxToUv, 0.0)), 1.0);
}
