flat VARYING vec3 paint;

#ifdef VERTEX
void main()
{
    paint = color.rgb * mix(_Color.rgb, vec3(1.0), step(0.9, color.a));
    gl_Position = project(vec4(position, 1.0) * toWorld());
}
#endif

#ifdef FRAGMENT
void main()
{
    pixel = vec4(paint, 1.0) * _Color.a;
}
#endif
