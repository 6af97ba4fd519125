VARYING vec4 paint;
VARYING vec2 onTexture;

#ifdef VERTEX
void main()
{
    paint = clamp(color * _Color, 0.0, 1.0);
    onTexture = uv * uvTransform.xy + uvTransform.zw;
    gl_Position = project(vec4(position, 1.0) * toWorld());
}
#endif

#ifdef FRAGMENT
void main()
{
#ifdef TEXTURED
    // A little toward the larger level keeps small lettering crisp.
    vec4 texel = texture(mainTexture, onTexture, -0.5);
#else
    vec4 texel = vec4(1.0);
#endif

    pixel = vec4(paint.rgb, 1.0) * texel;
    pixel *= paint.a;

#ifdef GREY
    pixel.rgb = vec3(dot(pixel.rgb, vec3(0.299, 0.587, 0.114)));
#endif
#ifdef ADDITIVE
    pixel.a = 0.0;
#endif
}
#endif
