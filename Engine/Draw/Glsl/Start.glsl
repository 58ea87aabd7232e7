// Stands before every vertex and fragment text.
layout(std140) uniform View {
    mat4 view;   // from places relative to the eye to the picture
    vec4 eye;    // the eye's place in the world; w is half the height of the view
    vec4 size;   // the target's width and height in pixels, then 1 divided by each
    vec4 screen; // from a drawn pixel to its place on the screen: a factor, then what is added
    vec4 places; // like screen, but from places relative to the eye
};

const float PI = 3.14159265;

vec3 toLinear(vec3 c) { return mix(c / 12.92, pow((max(c, 0.0) + 0.055) / 1.055, vec3(2.4)), step(0.04045, c)); }
vec3 toGamma(vec3 c) { return mix(c * 12.92, 1.055 * pow(max(c, 0.0), vec3(1.0 / 2.4)) - 0.055, step(0.0031308, c)); }
float luma(vec3 c) { return dot(c, vec3(0.2126, 0.7152, 0.0722)); }
