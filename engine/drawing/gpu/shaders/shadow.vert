layout(location = 0) in vec3 vertexPosition;

uniform mat4 localToClip;

void main()
{
    gl_Position = localToClip * vec4(vertexPosition, 1.0);
}
