in vec4 vertexColour;
in vec4 vertexUv;
in vec2 vertexSpot;

#define tint vertexColour    // the renderer's colour, linear
#define uv vertexUv.xy       // 0..1 over the whole texture
#define spot vertexSpot      // this place in the world

layout(location = 0) out vec4 first;
layout(location = 1) out vec4 second;

#ifdef PAGES
uniform sampler2DArray pages;

// The main texture here. Hard pixels are fetched, smooth ones sampled; a draw without smooth ones skips the question.
vec4 picture() {
#ifdef SMOOTH
    if (vertexUv.w > 0.5) return texture(pages, vertexUv.xyz);
#endif
    return texelFetch(pages, ivec3(vertexUv.xy * vec2(textureSize(pages, 0).xy), vertexUv.z + 0.5), 0);
}
#else
uniform sampler2D _MainTex;

vec4 picture() { return texture(_MainTex, vertexUv.xy); }
#endif
