// The whole sky behind its clouds and planets.
#include Air

#vertex
void move() { airAtCorners(); }

#pass replace
vec4 paint() {
    vec4 sky = skyAt(uv);
    return vec4(shown(sky.a < 1.0 ? mix(sky.rgb, discAt(sky.a), sunShine()) : sky.rgb), 1.0);
}
