// Each mote drifts through a box that wraps round the camera. normal: its place in the box and its phase; data: size and pace.

flat VARYING vec3 paint;

#ifdef VERTEX
uniform vec4 _Speed;    // w: swirl
uniform vec4 _Box;      // w: height of its floor
uniform vec4 _Look;     // size, spin, blink, 1 for bodies

void main()
{
    float phase = normal.w * 3.14;
    float pace = 0.6 + 0.0031 * data.y;
    vec3 swirl = vec3(sin(time * 0.9 + phase * 2.0), 0.3 * sin(time * 1.3 + phase * 3.0), cos(time * 0.7 + phase * 2.3));
    vec3 drifted = (normal.xyz * 0.5 + 0.5) * _Box.xyz + _Speed.xyz * time * pace + _Speed.w * swirl;
    vec2 around = mod(drifted.xz - eye.xz + _Box.xz * 0.5, _Box.xz) - _Box.xz * 0.5;
    float height = mod(drifted.y, _Box.y) / _Box.y;
    vec3 world = vec3(eye.x + around.x, pose[1].w + _Box.w + height * _Box.y, eye.z + around.y);

    // It shrinks away before it wraps, and before it comes too near the eye.
    vec2 inside = 1.0 - smoothstep(0.38, 0.5, abs(around) / _Box.xz);
    float size = _Look.x * (0.6 + 0.0031 * data.x) * inside.x * inside.y * smoothstep(0.8, 2.4, distance(world, eye));
    size *= max(_Look.w, smoothstep(0.0, 0.1, height) * (1.0 - smoothstep(0.88, 1.0, height)));
    if (_Look.z > 0.0)
        size *= smoothstep(0.1, 0.8, sin(time * _Look.z * pace + phase * 5.0));

    vec2 corner = position.xy;
    if (_Look.y != 0.0)
    {
        float angle = time * _Look.y * pace + phase;
        corner = mat2(cos(angle), sin(angle), -sin(angle), cos(angle)) * corner;
        corner.x *= 0.4 + 0.6 * abs(cos(angle * 1.3 + phase));
    }

    paint = color.rgb * _Color.rgb;
    gl_Position = project(world + size * mix(cameraRight * corner.x + cameraUp * corner.y, position, _Look.w));
}
#endif

#ifdef FRAGMENT
void main()
{
    pixel = vec4(paint, 1.0);
}
#endif
