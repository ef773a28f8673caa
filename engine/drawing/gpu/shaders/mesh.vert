layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in vec2 vertexUv;

uniform mat4 localToWorld;
uniform mat4 worldToClip;

out vec3 position;
centroid out vec3 color;
#ifdef LIT
out vec3 normal;
#endif
#if defined(TEXTURED) || defined(LENS)
out vec2 uv;
#endif

void main()
{
    vec4 world = localToWorld * vec4(vertexPosition, 1.0);
    position = world.xyz;
    color = vertexColor.rgb;
#ifdef LIT
    normal = mat3(localToWorld) * vertexNormal;
#endif
#if defined(TEXTURED) || defined(LENS)
    uv = vertexUv;
#endif
    gl_Position = worldToClip * world;
}
