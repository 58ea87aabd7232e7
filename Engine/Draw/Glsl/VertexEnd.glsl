void main() {
    at = position;
    tint = colour;
    uv = channel0.xy;
#ifdef MOVES
    move();
#endif
    vec4 seen = place * vec4(at, 1.0);
    vertexColour = tint;
    vertexUv = vec4(uv, channel0.zw);
    vertexSpot = seen.xy + eye.xy;
    gl_Position = view * seen;
}
