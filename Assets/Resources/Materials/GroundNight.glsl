// Dry ground, and the ridge in front of everything.
#cells picture
#include Ground

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    float inland;
    return underLight(land(at, inland), at);
}
