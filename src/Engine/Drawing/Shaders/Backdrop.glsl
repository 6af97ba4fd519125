// Far things, with their light painted on. Glossy faces keep their colour; the others take the tint and the haze.

flat VARYING vec3 paint;

#ifdef VERTEX
uniform vec4 _Haze;

void main()
{
    paint = mix(mix(color.rgb * _Color.rgb, _Haze.rgb, _Haze.a), color.rgb, step(fromGloss, color.a));
    gl_Position = project(vec4(position, 1.0) * toWorld());
}
#endif

#ifdef FRAGMENT
void main()
{
    pixel = vec4(paint, 1.0);
#ifdef BLENDED
    pixel *= _Color.a;
#endif
}
#endif
