// Colours are linear until the last line.
in vec3 position;
centroid in vec3 color; // with several samples to a pixel, a thin triangle would else be shaded from beyond its corners
out vec4 result;

uniform vec4 tint;
uniform vec3 eye;
uniform vec4 fog; // colour, density
uniform float fogShare;
uniform float _Highlight;
uniform float _Glow;

const vec3 highlightColor = vec3(1.0, 0.62, 0.12);
const vec3 glowColor = vec3(1.6, 0.25, 0.03);

#if defined(TEXTURED) || defined(LENS)
in vec2 uv;
uniform sampler2D picture;
#endif

#ifdef LENS
uniform sampler2D lensPicture;
uniform float lensOpacity;
uniform vec4 lensRing; // its middle, radius and softness, in radii of the lens

// The picture is a finished one, in the screen's colours.
vec3 throughLens()
{
    float fromMiddle = distance(vec2(2.0 * uv.x - 1.0, 1.0 - 2.0 * uv.y), lensRing.xy);
    float open = smoothstep(0.0, 1.0, (lensRing.z - fromMiddle) / (lensRing.z * lensRing.w + 1e-4));
    return textureLod(lensPicture, uv, 0.0).rgb * open;
}
#endif

#ifdef LIT
in vec3 normal;
uniform vec3 skyLight, groundLight, keyLight, towardsKey;
uniform int lightCount;
uniform vec4 lights[8]; // in pairs: position and 1 / range squared, then colour
uniform vec4 cones[4];

#ifdef SHADOWS
uniform mat4 worldToFixedMap, worldToMovingMap;
uniform sampler2DShadow fixedMap, movingMap;

// The rim of a map is never drawn into, so everything beyond it is lit.
float lightIn(sampler2DShadow map, mat4 worldToMap, vec4 at)
{
    vec3 p = (worldToMap * at).xyz;
#ifdef SOFT_SHADOWS
    vec2 d = vec2(0.9, 0.35) / vec2(textureSize(map, 0));
    return 0.25 * (texture(map, p + vec3(d.x, d.y, 0.0)) + texture(map, p + vec3(-d.y, d.x, 0.0))
        + texture(map, p - vec3(d.x, d.y, 0.0)) + texture(map, p - vec3(-d.y, d.x, 0.0)));
#else
    return texture(map, p);
#endif
}
#endif

vec3 lightAt(vec3 n)
{
    float facing = max(dot(n, towardsKey), 0.0);
    vec3 ambient = mix(groundLight, skyLight, n.y * 0.5 + 0.5);
#ifdef SHADOWS
    vec4 lifted = vec4(position + n * 0.06 + towardsKey * 0.03, 1.0);
    float moving = lightIn(movingMap, worldToMovingMap, lifted);
    ambient *= 1.0 - 0.3 * (1.0 - moving) * facing; // what moves has no baked shade under it, and would seem to hover
    facing *= min(lightIn(fixedMap, worldToFixedMap, lifted), moving);
#endif
    vec3 light = ambient + keyLight * facing;
#ifdef POINT_LIGHTS
    for (int i = 0; i < lightCount; i++)
    {
        vec3 way = lights[2 * i].xyz - position;
        float squared = dot(way, way) + 1e-6;
        float reach = max(1.0 - squared * lights[2 * i].w, 0.0);
#ifdef CONES
        reach *= smoothstep(0.0, 1.0, dot(cones[i], vec4(-way * inversesqrt(squared), 1.0)));
#endif
        light += lights[2 * i + 1].rgb * reach * reach * (0.35 + 0.65 * max(dot(n, way) * inversesqrt(squared), 0.0));
    }
#endif
    return light;
}
#endif

void main()
{
    vec4 c = vec4(color, 1.0) * tint;
#ifdef TEXTURED
    vec4 texel = texture(picture, uv);
    c.rgb *= pow(texel.rgb, vec3(2.2));
#endif
#ifdef LIT
    c.rgb *= lightAt(normalize(normal));
#endif
    c.rgb += (c.rgb * 0.35 + highlightColor * 0.1) * _Highlight + glowColor * _Glow;

    float depth = distance(eye, position) * fog.w;
    float clear = 1.0 / (1.0 + depth * (1.0 + depth * 0.6)); // near enough to exp(-depth), and much cheaper in software
    c.rgb = mix(c.rgb, fog.rgb, (1.0 - clear) * fogShare) * 1.15;
    c.rgb /= 1.0 + max(max(c.r, c.g), c.b) * 0.12;

    vec3 root = sqrt(clamp(c.rgb, 0.0, 1.0));
    result = vec4(root * (1.25 - 0.25 * sqrt(root)), 1.0) * c.a; // likewise for a gamma of 2.2
#ifdef LENS
    result.rgb = mix(result.rgb, throughLens() * result.a, lensOpacity);
#endif
}
