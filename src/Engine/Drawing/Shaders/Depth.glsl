#ifdef VERTEX
void main()
{
    gl_Position = project(vec4(position, 1.0) * toWorld());
#ifdef FOREMOST
    gl_Position.z = -gl_Position.w;
#endif
}
#endif

#ifdef FRAGMENT
void main()
{
}
#endif
