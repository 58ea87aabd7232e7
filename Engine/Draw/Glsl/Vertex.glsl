layout(location = 0) in vec3 position;
layout(location = 1) in vec4 colour;
layout(location = 2) in vec4 channel0;
layout(location = 3) in vec4 channel1;
layout(location = 4) in vec4 channel2;
layout(location = 5) in vec4 channel3;
layout(location = 6) in vec4 channel4;

uniform mat4 place;      // from the vertices' own units to places relative to the eye

// All views are flat, which spares every pixel a division.
noperspective out vec4 vertexColour;
noperspective out vec2 vertexUv, vertexSpot;
flat out vec2 vertexPage;

vec3 at;      // the vertex in its own units: move() may change it, as well as the two below
vec4 tint;
vec2 uv;
