// Smooths stair steps: finds the direction of an edge from the brightness at the pixel's corners and blurs along it.
in vec2 uv;
out vec4 result;

uniform sampler2D picture;
uniform vec3 texel;

float brightness(vec2 offset)
{
    return dot(textureLod(picture, uv + offset * texel.xy, 0.0).rgb, vec3(0.3, 0.59, 0.11));
}

void main()
{
    float rising = brightness(vec2(0.5, 0.5)) - brightness(vec2(-0.5, -0.5));
    float falling = brightness(vec2(0.5, -0.5)) - brightness(vec2(-0.5, 0.5));
    vec2 along = vec2(falling - rising, rising + falling);

    // The flatter the edge, the longer its steps and the farther the blur reaches; faint edges are left alone.
    float reach = 1.0 / (min(abs(along.x), abs(along.y)) * 2.0 + 0.06);
    vec2 step = along * min(reach, 1.4 / (max(abs(along.x), abs(along.y)) + 1e-5)) * texel.xy;
    result = vec4(0.5 * (textureLod(picture, uv + step, 0.0).rgb + textureLod(picture, uv - step, 0.0).rgb), 1.0);
}
