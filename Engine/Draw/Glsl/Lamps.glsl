// Round lamps, cones and outlines of light, added up. channel0: place from the middle, where 1 is the outer radius; the inner
// radius; how fast it fades. channel1: the inner and outer half angle from the lamp's upward direction.
#shader Lamps

#vertex
out vec4 lamp;
out vec2 cone;
void move() {
    lamp = channel0;
    cone = channel1.xy;
}

#fragment
in vec4 lamp;
in vec2 cone;

#pass sum
vec4 paint() {
    float near = clamp((1.0 - length(lamp.xy)) / max(1.0 - lamp.z, 0.0001), 0.0, 1.0);
    float inside = 1.0;
    if (cone.y < PI) inside = smoothstep(0.0, 1.0, (cone.y - acos(clamp(lamp.y / max(length(lamp.xy), 0.0001), -1.0, 1.0))) / max(cone.y - cone.x, 0.0001));
    return vec4(tint.rgb * pow(near, lamp.w) * inside, 0.0);
}
