// One triangle that covers the picture at the greatest depth.

// A software renderer reads what a vertex hands over much faster than a uniform.
VARYING vec3 sight;
flat VARYING vec3 horizon, middle, zenith;
flat VARYING vec4 glowDirection;   // w: brightness of the disc
flat VARYING vec4 glowColor;       // w: strength of the glow

#ifdef VERTEX
uniform vec4 _HalfExtent, _Horizon, _Middle, _Zenith, _GlowDirection, _GlowColor;

void main()
{
    sight = cross(cameraRight, cameraUp) + cameraRight * position.x * _HalfExtent.x + cameraUp * position.y * _HalfExtent.y;
    horizon = _Horizon.rgb;
    middle = _Middle.rgb;
    zenith = _Zenith.rgb;
    glowDirection = _GlowDirection;
    glowColor = _GlowColor;
    gl_Position = vec4(position.xy, 1.0, 1.0);
}
#endif

#ifdef FRAGMENT
void main()
{
    vec3 direction = normalize(sight);
    vec3 sky = mix(horizon, middle, smoothstep(0.0, 0.16, direction.y));
    sky = mix(sky, zenith, smoothstep(0.10, 0.75, direction.y));

    float toward = max(dot(direction, glowDirection.xyz), 0.0);
    float fifth = toward * toward * toward * toward * toward;
    pixel = vec4(sky + glowColor.rgb * (fifth * fifth * glowColor.w + glowDirection.w * smoothstep(0.9985, 0.9992, toward)), 1.0);
}
#endif
