void main() {
    at = position;
    tint = colour;
    uv = channel0.xy;
#ifdef MOVES
    move();
#endif
#ifdef PAGES
    vec4 seen = vec4(at, 1.0);    // sprites come with their corners in place
#else
    vec4 seen = place * vec4(at, 1.0);
#endif
    vertexColour = tint;
    vertexUv = uv;
    vertexPage = vec2(floor(channel0.z), channel0.w);
    vertexSpot = seen.xy + eye.xy;
    gl_Position = view * seen;
}
