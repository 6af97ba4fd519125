// One triangle that covers the picture at the greatest depth.

VARYING vec3 sight;

#ifdef VERTEX
uniform vec4 _HalfExtent;

void main()
{
    sight = cross(cameraRight, cameraUp) + cameraRight * position.x * _HalfExtent.x + cameraUp * position.y * _HalfExtent.y;
    gl_Position = vec4(position.xy, 1.0, 1.0);
}
#endif

#ifdef FRAGMENT
uniform vec4 _Horizon, _Middle, _Zenith;
uniform vec4 _GlowDirection;   // w: brightness of the disc
uniform vec4 _GlowColor;       // w: strength of the glow

void main()
{
    vec3 direction = normalize(sight);
    vec3 sky = mix(_Horizon.rgb, _Middle.rgb, smoothstep(0.0, 0.16, direction.y));
    sky = mix(sky, _Zenith.rgb, smoothstep(0.10, 0.75, direction.y));

    float toward = max(dot(direction, _GlowDirection.xyz), 0.0);
    float fifth = toward * toward * toward * toward * toward;
    pixel = vec4(sky + _GlowColor.rgb * (fifth * fifth * _GlowColor.w + _GlowDirection.w * smoothstep(0.9985, 0.9992, toward)), 1.0);
}
#endif
