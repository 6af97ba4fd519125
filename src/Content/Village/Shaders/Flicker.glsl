// How far each kind of light is above or below its usual strength just now; kind 0 is steady.

#ifdef VERTEX
uniform vec4 _Flickers, _MoreFlickers;

float flickerOf(float kind)
{
    return dot(_Flickers, vec4(equal(vec4(kind), vec4(1.0, 2.0, 3.0, 4.0))))
        + dot(_MoreFlickers, vec4(equal(vec4(kind), vec4(5.0, 6.0, 7.0, 8.0))));
}
#endif
