#ifdef VERTEX
void main()
{
    gl_Position = project(vec4(position, 1.0) * toWorld());
}
#endif

#ifdef FRAGMENT
void main()
{
}
#endif
