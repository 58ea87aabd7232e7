// Sand that the storm drives past: thin streaks in rows, each row at its own speed.
#cells world
#include Roll
#include Earth

uniform vec4 _Color = vec4(1);
uniform float _Dens, _Phase, _Dir = 1, _Tilt;

// A row's height and the length of its cells; the longest streak and how thick it is.
uniform vec4 _Shape = vec4(6, 140, 90, 1);

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    float y = at.y + _Tilt * at.x;
    int row = int(floor(y / _Shape.x));
    float x = at.x - _Phase * (0.7 + 0.6 * roll(ivec2(row, 0), 1)) + 977.0 * roll(ivec2(row, 0), 2);
    ivec2 cell = ivec2(int(floor(x / _Shape.y)), row);
    if (roll(cell, 3) >= _Dens) return vec4(0.0);

    float thick = max(_Shape.w, 1.0), aside = y - float(row) * _Shape.x - roll(cell, 4) * (_Shape.x - thick);
    float length = mix(8.0, _Shape.z, pow(roll(cell, 5), 2.0));
    float part = (x - float(cell.x) * _Shape.y - roll(cell, 6) * (_Shape.y - length)) / length;
    if (aside < 0.0 || aside >= thick || part < 0.0 || part >= 1.0) return vec4(0.0);

    // It is brightest at its head.
    float head = _Dir > 0.0 ? part : 1.0 - part;
    return vec4(_Color.rgb, _Color.a * aboveEarth(at.y) * (head > 0.7 ? 1.0 : head > 0.35 ? 0.6 : 0.3));
}
