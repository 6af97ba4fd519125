// For vertices that come in the world's space with their final colour.

#ifdef SOFT
// One colour for each face, whose strength runs on to the next: a faceted body without an outline.
flat VARYING vec3 paint;
VARYING float strength;
#else
#ifdef FACETED
flat
#endif
VARYING vec4 paint;
#endif

#ifdef VERTEX
void main()
{
#ifdef SOFT
    paint = color.rgb;
    strength = color.a;
#else
    paint = color;
#endif
    gl_Position = project(position);
}
#endif

#ifdef FRAGMENT
void main()
{
#ifdef SOFT
    pixel = vec4(paint, 1.0) * strength;
#else
    pixel = paint;
#endif
}
#endif
