layout(location = 0) in vec3 position; // window pixels, and the divisor of perspective
layout(location = 1) in vec2 point;    // of the picture, or of the box in pixels from its middle
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 middleColor;
layout(location = 4) in vec4 bottomColor;
layout(location = 5) in vec4 borderColor;
layout(location = 6) in vec4 shadowColor;
layout(location = 7) in vec4 shape;    // half width, half height, radius, border width
layout(location = 8) in vec3 shadow;   // down, blur, spread

uniform vec3 window;

out vec2 vPoint;
#ifdef BOX
flat out vec4 vTop, vMiddle, vBottom, vBorder, vShadowColor, vShape;
flat out vec3 vShadow;
#elif defined(PLAIN)
noperspective out vec4 vColor;
#else
flat out vec4 vColor;
#endif

vec4 premultiplied(vec4 c) { return vec4(c.rgb * c.a, c.a); }

void main()
{
    vPoint = point;
#ifdef BOX
    vTop = premultiplied(color);
    vMiddle = premultiplied(middleColor);
    vBottom = premultiplied(bottomColor);
    vBorder = premultiplied(borderColor);
    vShadowColor = premultiplied(shadowColor);
    vShape = shape;
    vShadow = shadow;
#else
    vColor = premultiplied(color);
#endif
    gl_Position = vec4(position.xy / window.xy * 2.0 - 1.0, 0.0, 1.0) * position.z;
}
