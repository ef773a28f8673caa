// Effects are unlit and keep the screen's colours. Pictures, and so the result, have their alpha multiplied in.
in vec4 color;
in vec2 uv;
out vec4 result;

uniform sampler2D picture;
uniform float pictureShare; // 0 for a plain colour

void main()
{
    result = vec4(color.rgb * color.a, color.a) * mix(vec4(1.0), texture(picture, uv), pictureShare);
}
