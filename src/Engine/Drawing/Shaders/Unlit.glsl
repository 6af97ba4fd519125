VARYING vec4 paint;
VARYING vec2 onTexture;
#ifdef CLIP
VARYING vec2 onScreen;
#endif

#ifdef VERTEX
void main()
{
    paint = clamp(color * _Color, 0.0, 1.0);
    onTexture = uv * uvTransform.xy + uvTransform.zw;
    gl_Position = project(vec4(position, 1.0) * toWorld());
#ifdef CLIP
    onScreen = gl_Position.xy / gl_Position.w;
#endif
}
#endif

#ifdef FRAGMENT
uniform vec4 _ColorB, _Rect;

void main()
{
#ifdef TEXTURED
    // A little toward the larger level keeps small lettering crisp.
    vec4 texel = texture(mainTexture, onTexture, -0.5);
#else
    vec4 texel = vec4(1.0);
#endif

#ifdef TEXT
    pixel = vec4(paint.rgb, 1.0) * texel.r + vec4(_ColorB.rgb, 1.0) * _ColorB.a * max(texel.a - texel.r, 0.0);
#else
    pixel = vec4(paint.rgb, 1.0) * texel;
#endif
    pixel *= paint.a;

#ifdef GREY
    pixel.rgb = vec3(dot(pixel.rgb, vec3(0.299, 0.587, 0.114)));
#endif
#ifdef ADDITIVE
    pixel.a = 0.0;
#endif
#ifdef CLIP
    vec2 inside = step(_Rect.xy, onScreen) * step(onScreen, _Rect.zw);
    pixel *= inside.x * inside.y;
#endif
}
#endif
