// Soft spots of light, mist and shadow. All four corners of one lie at its middle, and uv tells how far each stands off.
// data: its drift, its kind of flicker and a number of its own; moreData: how far it drifts, and its angle.

VARYING vec2 across;
flat VARYING vec4 paint;

#ifdef VERTEX
const float rising = 1.0, circling = 2.0, wandering = 3.0, lying = 4.0, shining = 5.0, creeping = 6.0;
const float longestReach = 4.0;

void main()
{
    vec3 middle = vec4(position, 1.0) * toWorld();
    float own = data.z / 255.0, phase = own * 97.0, reach = moreData.x * longestReach;
    float strength = 1.0 + 0.5 * flickerOf(data.y);
    vec3 right = cameraRight, up = cameraUp;

    if (data.x == rising)
    {
        float age = fract(time * 0.45 + own);
        middle += vec3(0.3 * sin(phase) * (1.0 + age) + 0.3 * age * sin(time * 2.0 + phase), age * reach, 0.3 * cos(phase * 1.7));
        strength *= 1.0 - age;
    }
    else if (data.x == circling)
    {
        float age = fract(time * 0.16 + own), angle = time * 0.5 + phase + age * 4.0;
        middle += vec3(cos(angle) * (0.16 + 0.4 * age), age, sin(angle) * (0.16 + 0.4 * age)) * reach;
        strength *= sin(age * 3.14);
    }
    else if (data.x == wandering)
    {
        middle += reach * sin(time * vec3(0.23, 0.9, 0.31) + phase * vec3(1.0, 3.0, 2.0)) * vec3(1.0, 0.3, 1.0);
        strength *= 0.15 + 0.85 * max(sin(time * 1.3 + phase), 0.0);
    }
    else if (data.x == lying)
    {
        right = vec3(1.0, 0.0, 0.0);
        up = vec3(0.0, 0.0, 1.0);
    }
    else if (data.x == shining)
    {
        float angle = moreData.y * 6.283 + 0.03 * sin(time * 0.2 + phase);
        right = cameraRight * cos(angle) + cameraUp * sin(angle);
        up = cameraUp * cos(angle) - cameraRight * sin(angle);
        middle += right * abs(uv.x);
        strength *= 1.0 + 0.5 * sin(time * 0.33 + phase);
    }
    else if (data.x == creeping)
        middle += cameraRight * reach * sin(time * 0.05 + phase);
    else
    {
        // A small one, a lantern's, comes so far forward that no crate or post cuts it. There the ground would cut a fire's.
        middle += abs(uv.x) < 1.2 ? (eye - middle) * 0.07 : normalize(eye - middle) * 0.15;
    }

    across = sign(uv);
    paint = color * strength;
    gl_Position = project(middle + right * uv.x + up * uv.y);
}
#endif

#ifdef FRAGMENT
void main()
{
    float inside = max(1.0 - dot(across, across), 0.0);
    pixel = paint * inside * inside;
}
#endif
