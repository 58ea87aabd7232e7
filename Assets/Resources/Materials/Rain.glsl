// One layer of rain. Drops fall in narrow columns, one to a cell at most, and are drawn in the pixels of the art.
#cells world
#include Light
#include Roll
#include Earth

uniform vec4 _Tint = vec4(1);
uniform float _CellW = 6, _CellH = 110, _Len = 20, _Wide = 1;

// How far drops have fallen and how fast they do. Density and slant come with how fast they change, since what one sees further
// down has set out earlier.
uniform float _Fall, _Speed = 400, _Dens, _DensRate, _Tan, _TanRate;

// The layer moves by this share of the ground's way past the view.
uniform float _Scroll = 1, _CamX, _TopY, _FloorY;

uniform float _Bright = 1, _Day = 1, _NightK = 0.5, _LampK = 1, _Ambient = 1, _Glow, _FlashK;

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    float down = _TopY - at.y, ago = down / _Speed;
    float x = at.x - floor(_CamX * (1.0 - _Scroll)) - (_Tan - _TanRate * ago) * down;
    int column = int(floor(x / _CellW));
    float fallen = at.y + _Fall * (0.9 + 0.2 * roll(ivec2(column, 0), 1));
    ivec2 cell = ivec2(column, int(floor(fallen / _CellH)));
    if (at.y < _FloorY || roll(cell, 2) >= _Dens - _DensRate * ago) return vec4(0.0);

    // The drop's place in its cell; its lower end is the brightest.
    float aside = x - float(column) * _CellW - floor(roll(cell, 3) * (_CellW - _Wide + 1.0));
    float length = _Len * (0.7 + 0.3 * roll(cell, 4));
    float up = (fallen - float(cell.y) * _CellH - roll(cell, 5) * (_CellH - length)) / length;
    if (aside < 0.0 || aside >= _Wide || up < 0.0 || up >= 1.0) return vec4(0.0);

    float lamp = max(luma(light()) - _Ambient, 0.0) * _LampK;
    float shine = mix(_NightK, 1.0, _Day) + lamp + _Glow * (1.0 - _Day) + _FlashK;
    float solid = _Bright * aboveEarth(at.y) * (up < 0.3 ? 1.0 : up < 0.65 ? 0.7 : 0.35);
    return vec4(_Tint.rgb * shine, clamp(solid * shine, 0.0, 1.0));
}
