// Round lamps, cones and outlines of light, added up. channel0: place from the middle, where 1 is the outer radius; the inner
// radius; how fast it fades. channel1: a cone's edge, as cosines from the lamp's upward direction, where it begins and is full.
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
    float away = length(lamp.xy);
    float near = clamp((1.0 - away) / max(1.0 - lamp.z, 0.0001), 0.0, 1.0);
    float inside = smoothstep(cone.x, cone.y, lamp.y / max(away, 0.0001));
    return vec4(tint.rgb * pow(near, lamp.w) * inside, 0.0);
}
