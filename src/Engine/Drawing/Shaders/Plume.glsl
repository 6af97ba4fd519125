// Balls that rise, swell and thin out, over and over. data: the ball's place in the cycle and its angle round the column.

flat VARYING vec3 paint;
VARYING float strength;

#ifdef VERTEX
uniform vec4 _Column;   // height, size, cycles per second, opacity
uniform vec4 _Wind, _Young, _Old;

void main()
{
    float life = fract(data.x / 255.0 + time * _Column.z);
    float angle = data.y * 0.0246 + life * 2.0;
    vec3 middle = vec3(cos(angle) * _Column.y * 0.7, _Column.x * life, sin(angle) * _Column.y * 0.7);
    middle += _Wind.xyz * _Column.x * life * life * 0.45;
    float size = _Column.y * (0.35 + life) * smoothstep(0.0, 0.12, life) * (1.0 - smoothstep(0.66, 1.0, life));

    // A ball that reaches the lens would lie over the whole picture.
    middle += vec4(0.0, 0.0, 0.0, 1.0) * toWorld();
    strength = _Column.w * (1.0 - 0.6 * life) * smoothstep(1.0, 6.0, distance(middle, eye) - size);

    // Nothing at its outline, or it would be a ball of glass.
    strength *= clamp(1.5 * dot(normalize(position), normalize(eye - middle)), 0.0, 1.0);
    float lit = smoothstep(-0.3, 0.7, dot(normal.xyz, normalize(sunDirection + vec3(0.0, 1.0, 0.0))));
    paint = min(mix(_Young.rgb, _Old.rgb, life) * (0.66 + 0.6 * lit), 1.0);
    gl_Position = project(middle + position * size);
}
#endif

#ifdef FRAGMENT
void main()
{
    pixel = vec4(paint, 1.0) * strength;
}
#endif
