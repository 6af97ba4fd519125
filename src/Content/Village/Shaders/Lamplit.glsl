// For meshes with baked light. data.zw: the kind of flicker and the share of the lamplight that it moves; moreData.yzw: the lamplight.
// Rigid meshes also tell how much of the sun (data.y) and of the sky (moreData.x) is hidden. SMOOTH blends over a face, and MISTY
// lets the fog run over the flat faces, so that whole trees dissolve upward.

#ifndef SMOOTH
flat
#endif
VARYING vec3 paint;
#ifdef MISTY
VARYING vec4 haze;
#endif

// A softer shoulder than the battle's, which would burn lit windows out to lemon.
vec3 seen(vec3 light)
{
    return sqrt(light * 1.12 / (light * 0.46 + 0.88));
}

#ifdef VERTEX
uniform vec4 _GlowWay;   // w: how narrow the glow is
uniform vec4 _GlowFog;
uniform vec4 _Lamplight; // x: the brightest that a vertex can tell

vec4 hazeAt(vec3 world, vec3 toEye, float gap)
{
    float far = clamp((gap - fogRange.x) / (fogRange.y - fogRange.x), 0.0, 1.0);
    float low = mist.z * clamp((mist.x - world.y) / mist.y, 0.0, 1.0) * clamp((gap - 6.0) / 28.0, 0.0, 1.0);
    float glow = pow(max(-dot(toEye, _GlowWay.xyz), 0.0), _GlowWay.w);
    return vec4(mix(fogColor, _GlowFog.rgb, glow), 1.0 - (1.0 - far * far) * (1.0 - low));
}

void main()
{
    mat3x4 placed = toWorld();
    vec3 world = vec4(position, 1.0) * placed;
    vec3 facing = normalize(vec4(normal.xyz, 0.0) * placed + 1e-6);
    vec3 albedo = color.rgb * color.rgb;
#ifdef SKINNED
    float sun = 1.0, sky = 1.0;
#else
    float sun = 1.0 - data.y / 255.0, sky = 1.0 - moreData.x;

    // The lower half of the sway is for plants, the upper half for cloth and flames, which also ripple in brightness.
    float cloth = step(127.5, data.x);
    float sway = (data.x - 128.0 * cloth) / 127.0;
    float wave = mix(time * 1.4, time * 3.1 - world.y * 2.6, cloth) + world.x * 0.9 + world.z * 0.6;
    vec2 swing = sin(vec2(wave, wave * 0.83 + 1.5));
    world.xz += sway * mix(0.08, 0.2, cloth) * swing;
    albedo *= 1.0 + cloth * sway * 0.34 * swing.y;
#endif

    float gap = distance(eye, world);
    vec3 toEye = (eye - world) / gap;
    float upward = facing.y * 0.5 + 0.5;
    float edge = 1.0 - max(dot(facing, toEye), 0.0);
    float flicker = 1.0 + flickerOf(data.z) * data.w / 255.0;

    vec3 light = mix(groundLight, skyLight, upward) * sky + sunLight * clamp(dot(facing, sunDirection) * 0.8 + 0.2, 0.0, 1.0) * sun;
    light += moreData.yzw * moreData.yzw * _Lamplight.x * flicker;

    // Level faces get no edge light, or the ground would turn milky.
    light = albedo * light + rimLight * edge * edge * edge * upward * sky * (1.0 - 0.9 * max(facing.y, 0.0));
    if (color.a > fromGlow && color.a < fromGloss)
        light = albedo * 1.8 * flicker;

#ifdef MISTY
    haze = hazeAt(world, toEye, gap);
    paint = light;
#else
    vec4 haze = hazeAt(world, toEye, gap);
    paint = seen(mix(light, haze.rgb, haze.a));
#endif
    gl_Position = project(world);
}
#endif

#ifdef FRAGMENT
void main()
{
#ifdef MISTY
    pixel = vec4(seen(mix(paint, haze.rgb, haze.a)), 1.0);
#else
    pixel = vec4(paint, 1.0);
#endif
}
#endif
