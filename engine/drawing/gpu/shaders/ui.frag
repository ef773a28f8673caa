in vec2 vPoint;
out vec4 result;

#ifdef BOX
flat in vec4 vTop, vMiddle, vBottom, vBorder, vShadowColor, vShape;
flat in vec3 vShadow;

// Pixels from the box's edge, negative inside.
float distanceAt(vec2 point)
{
    vec2 corner = abs(point) - vShape.xy + vShape.z;
    return length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - vShape.z;
}

void main()
{
    float distance = distanceAt(vPoint);
    float height = clamp(vPoint.y / vShape.y, -1.0, 1.0);
    vec4 fill = mix(vMiddle, height > 0.0 ? vTop : vBottom, abs(height));
    vec4 border = vBorder * clamp(distance + vShape.w + 0.5, 0.0, 1.0);
    float shade = 1.0 - smoothstep(-vShadow.y, vShadow.y, distanceAt(vPoint + vec2(0.0, vShadow.x)) - vShadow.z);
    result = mix(vShadowColor * shade, border + fill * (1.0 - border.a), clamp(0.5 - distance, 0.0, 1.0));
}

#elif defined(PLAIN)
noperspective in vec4 vColor;

void main() { result = vColor; }

#else
flat in vec4 vColor;
uniform sampler2D picture;

#ifdef LETTERS
void main() { result = vColor * texture(picture, vPoint).r; }
#else
// Pictures are shown at a half to a third of their size: the bias keeps them crisp.
void main() { result = vColor * texture(picture, vPoint, -0.6); }
#endif
#endif
