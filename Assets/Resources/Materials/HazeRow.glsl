// A row of soft clouds along the ground, at even distances and of one colour, mixed into one picture.
#cells world
#include Light
#include LitFrom

// The middle of each cloud in the world, and 1 by its radii; then where the first has its place in the row, and from one to the next.
uniform vec4 _Clouds[128];
uniform vec4 _Row = vec4(0, 1, 0, 0);

// Number of places to each side that a cloud still reaches, however it sways. HazeRow.cs has the same number.
const int REACH = 3;

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    int here = int(floor((at.x - _Row.x) / _Row.y + 0.5));
    float clear = 1.0;
    for (int i = -REACH; i <= REACH; i++) {
        vec4 cloud = _Clouds[clamp(here + i, 0, 127)];
        vec2 off = (at - cloud.xy) * cloud.zw;
        float near = max(1.0 - dot(off, off), 0.0), soft = near * near;
        clear *= 1.0 - tint.a * 0.2 * soft * soft * near;
    }
    return vec4(tint.rgb * lit(), 1.0 - clear);
}
