// The back faces of a body, swollen by an even width in the picture. "_Ink" holds the colour and that width, as a share of the height.
flat VARYING vec3 ink;
uniform vec4 _Ink;

// The ink gives way with its body, and drops every pixel that the body does, or that of the far side would show there.
#ifdef DISSOLVING
flat VARYING vec2 clearing;
#endif

#ifdef VERTEX
void main()
{
    // Far away the line grows thinner, or a small body would be nothing but ink: to half its width at twice this distance.
    const float fullWidthUpTo = 15.0;
    mat3x4 placed = toWorld();
    vec3 world = vec4(position, 1.0) * placed;
    vec3 outward = normalize(vec4(moreData.yzw * 2.0 - 1.0, 0.0) * placed + 1e-6);
    vec3 away = world - eye;
    float depth = length(away);
    float width = _Ink.a * min(depth, fullWidthUpTo);

    // Set back from the lens, the line keeps out of the body's own creases.
    gl_Position = project(world + outward * width + away / depth * width * 3.0);
    ink = mix(_Ink.rgb, sqrt(fogColor), fogAt(world));
#ifdef DISSOLVING
    clearing = giveWay();
#endif
}
#endif

#ifdef FRAGMENT
void main()
{
#ifdef DISSOLVING
    dissolve(clearing);
#endif
    pixel = vec4(ink, 1.0);
}
#endif
