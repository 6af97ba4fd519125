// For vertices that come in the world's space with their final colour.

#ifdef FACETED
flat
#endif
VARYING vec4 paint;

#ifdef VERTEX
void main()
{
    paint = color;
    gl_Position = project(position);
}
#endif

#ifdef FRAGMENT
void main()
{
    pixel = paint;
}
#endif
