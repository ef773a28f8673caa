// Smooths stair steps: finds the direction of an edge from the brightness around the pixel and blurs along it.
in vec2 uv;
out vec4 result;

uniform sampler2D picture;
uniform vec3 texel;

// Eight plain fetches cost software less than four filtered ones at the pixel's corners, and tell the same.
vec3 at(int x, int y) { return texelFetch(picture, ivec2(x, y), 0).rgb; }

void main()
{
    ivec2 middle = ivec2(uv / texel.xy);
    ivec2 low = max(middle - 1, 0), high = min(middle + 1, textureSize(picture, 0) - 1);
    const vec3 brightness = vec3(0.3, 0.59, 0.11) / 4.0;
    vec3 across = at(high.x, middle.y) - at(low.x, middle.y), up = at(middle.x, high.y) - at(middle.x, low.y);
    float rising = dot(at(high.x, high.y) - at(low.x, low.y) + across + up, brightness);
    float falling = dot(at(high.x, low.y) - at(low.x, high.y) + across - up, brightness);
    vec2 along = vec2(falling - rising, rising + falling);

    // The flatter the edge, the longer its steps and the farther the blur reaches; faint edges are left alone.
    float reach = 1.0 / (min(abs(along.x), abs(along.y)) * 2.0 + 0.06);
    vec2 step = along * min(reach, 1.4 / (max(abs(along.x), abs(along.y)) + 1e-5)) * texel.xy;
    result = vec4(0.5 * (textureLod(picture, uv + step, 0.0).rgb + textureLod(picture, uv - step, 0.0).rgb), 1.0);
}
