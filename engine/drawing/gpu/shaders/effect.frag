// Effects are unlit and keep the screen's colours. Pictures, and so the result, have their alpha multiplied in.
in vec4 color;
in vec2 uv;
out vec4 result;

uniform sampler2D picture;

void main()
{
    result = vec4(color.rgb * color.a, color.a) * texture(picture, uv);
}
