layout(location = 0) in vec3 vertexPosition;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in vec2 vertexUv;

uniform mat4 worldToClip;
uniform vec3 eye;

out vec4 color;
out vec2 uv;

void main()
{
    color = vertexColor;
    uv = vertexUv;
    // A little towards the eye, which moves nothing in the picture and lets a decal win over the wall that it lies on.
    gl_Position = worldToClip * vec4(mix(vertexPosition, eye, 0.002), 1.0);
}
