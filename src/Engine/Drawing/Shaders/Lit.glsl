// All light is worked out once for each face; a pixel only adds shadow and fog.

// What belongs to a place: its vertices tell sway, pulse and lamplight.
#if !defined(SKINNED) && !defined(ACTOR)
#define SCENERY
#endif

flat VARYING vec3 shadedLight;
flat VARYING vec3 sunnyLight;
VARYING vec4 shadowAndFog;
flat VARYING vec3 offSurface;

// A software renderer reads what a vertex hands over much faster than a uniform.
flat VARYING vec3 haze;
#ifdef TEXTURED
flat VARYING vec3 addedLight;
VARYING vec2 onTexture;
#endif
#ifdef DISSOLVING
flat VARYING vec2 clearing;
#endif

#ifdef VERTEX
#ifdef SCENERY
uniform vec4 _Lamplight;
#endif
#ifdef ACTOR
uniform vec4 _Tint, _FlashColor, _OwnLight;
uniform vec4 lightPlaces[3];   // position, 1 / reach
uniform vec4 lightColors[3];

vec3 pointLights(vec3 world, vec3 facing)
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 3; i++)
    {
        vec3 toLight = lightPlaces[i].xyz - world;
        float gap = length(toLight) + 0.001;
        float nearness = max(1.0 - gap * lightPlaces[i].w, 0.0);
        sum += lightColors[i].rgb * nearness * nearness * (0.6 + 0.4 * dot(facing, toLight) / gap);
    }
    return sum;
}
#endif

void main()
{
    mat3x4 placed = toWorld();
    vec3 world = vec4(position, 1.0) * placed;
    vec3 facing = normalize(vec4(normal.xyz, 0.0) * placed + 1e-6);
    float glow = 1.5;
#ifdef SCENERY
    world.xz += data.x * 0.0006 * vec2(sin(time * 1.7 + world.x * 0.6 + world.z * 0.35), cos(time * 1.3 + world.x * 0.4));
    glow += data.y * 0.0022 * sin(time * 2.6 + dot(world, vec3(0.9, 1.6, 0.7)));
#endif

    vec3 toEye = normalize(eye - world);
    vec3 albedo = color.rgb * _Color.rgb;
    albedo *= albedo;
#ifdef SCENERY
    // Narrower than a pixel, a dark crack would break into dashes that crawl.
    if (color.a > fromCrack && color.a < fromGlow)
    {
        float far = smoothstep(8.0, 22.0, distance(eye, world));
        albedo *= mix(0.3, 1.0, far);
        facing = mix(facing, vec3(0.0, 1.0, 0.0), far);
    }
#endif
    float upward = facing.y * 0.5 + 0.5;
    float edge = 1.0 - max(dot(facing, toEye), 0.0);
    edge *= edge * edge * upward;

    vec3 ambient = mix(groundLight, skyLight, upward);
    float towardSun = dot(facing, sunDirection);

    // It fades out on faces that it only grazes, where the shadow map would draw teeth.
    vec3 sunny = albedo * sunLight * clamp(min(towardSun * 0.85 + 0.15, towardSun * 2.5), 0.0, 1.0);
#if defined(ACTOR)
    vec3 lamps = pointLights(world, facing);
    ambient = max(ambient, _OwnLight.a * (0.6 + 0.4 * upward)) + lamps;
    vec3 added = max(rimLight, _OwnLight.rgb) * edge + lamps * 0.12 + _Tint.rgb;
#elif defined(GLASS)
    vec3 added = skyLight * 0.88 * edge;
#else
    vec3 added = skyLight * 0.22 * edge;
#endif

#ifdef SCENERY
    ambient += moreData.yzw * moreData.yzw * _Lamplight.rgb;
#endif
    if (color.a > fromGloss)
        sunny += sunLight * 0.5 * pow(max(dot(facing, normalize(toEye + sunDirection)), 0.0), 40.0);
    else if (color.a > fromGlow)
    {
        ambient = vec3(glow);
        sunny *= 0.15;
    }

    vec3 shaded = albedo * ambient;
#ifdef ACTOR
    float uncovered = 1.0 - _FlashColor.a;
    added = mix(_FlashColor.rgb * _FlashColor.rgb * (0.8 + 0.5 * upward), added, uncovered);
    shaded *= uncovered;
    sunny *= uncovered;
#endif

#ifdef TEXTURED
    onTexture = uv * uvTransform.xy + uvTransform.zw;
    addedLight = added;
    shadedLight = shaded;
#else
    shadedLight = shaded + added;
#endif
    sunnyLight = sunny;
    haze = fogColor;

    // Looking the shadow up a little off the surface keeps steep faces free of stripes, and farther off those that the sun grazes.
    // Only a face's last corner has its normal, so the way off the surface must not be blended between the corners.
    float gap = 0.07 + max(0.35 - towardSun, 0.0) * 0.8;
    offSurface = onShadowMap(vec4(facing * gap, 0.0));
    shadowAndFog = vec4(onShadowMap(vec4(world, 1.0)), fogAt(world));
    gl_Position = project(world);
#ifdef DISSOLVING
    clearing = giveWay();
#endif
}
#endif

#ifdef FRAGMENT
void main()
{
#ifdef DISSOLVING
    dissolve(clearing);
#endif
    vec3 light = shadedLight + sunnyLight * sunAt(shadowAndFog.xyz + offSurface);
#ifdef TEXTURED
    vec3 texel = texture(mainTexture, onTexture).rgb;
    light = light * texel * texel + addedLight;
#endif
    pixel = vec4(tone(mix(light, haze, shadowAndFog.w)), 1.0);
#ifdef BLENDED
    pixel *= _Color.a;
#endif
}
#endif
