flat VARYING vec4 shimmer;

#ifdef VERTEX
uniform vec4 _AtmoColor;

void main()
{
    mat3x4 placed = toWorld();
    vec3 world = vec4(position, 1.0) * placed;
    float edge = 1.0 - abs(dot(normalize(vec4(normal.xyz, 0.0) * placed + 1e-6), normalize(eye - world)));
    float opacity = clamp(_AtmoColor.a * _Color.a, 0.0, 1.0) * (0.3 + 0.7 * edge);
    shimmer = vec4(mix(_AtmoColor.rgb * _Color.rgb, vec3(1.0), edge * edge * 0.6), 0.8) * opacity;
    gl_Position = project(world);
}
#endif

#ifdef FRAGMENT
void main()
{
    pixel = shimmer;
}
#endif
