// Stands before every shader. VERTEX or FRAGMENT tells which part is being compiled; SKINNED is set for meshes with bones,
// TEXTURED when the material has a main texture, DISSOLVING for what is giving way to the lens, BLENDED for what is laid over the
// picture. SHADOW_SIZE is the side of the shadow map, set when the sun casts shadows. MAX_BONES and MAX_THINGS are the limits of a
// mesh; MATTE, CRACK, GLOW and GLOSS are the finishes of a lit face. Pixels are written premultiplied.

#extension GL_ARB_texture_gather : enable

uniform mat4 viewProjection;
uniform mat4 shadowMatrix;
uniform vec3 eye, cameraRight, cameraUp;
uniform float time;

uniform vec3 sunDirection, sunLight, skyLight, groundLight, rimLight, fogColor;
uniform vec2 fogRange;
uniform vec3 mist;          // top, depth, strength

uniform vec4 _Color;
uniform vec4 uvTransform;   // scale, offset
uniform sampler2D mainTexture;

#ifdef VERTEX
#define VARYING out

layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 data;       // 0 to 255
layout(location = 4) in vec4 moreData;   // 0 to 1
layout(location = 5) in vec2 uv;

// The alpha from which on a face has a finish: halfway from the one below it.
const float fromCrack = float(MATTE + CRACK) / 510.0, fromGlow = float(CRACK + GLOW) / 510.0, fromGloss = float(GLOW + GLOSS) / 510.0;

// The three columns of the matrix into the world: of each bone, or of the node.
#ifdef SKINNED
uniform vec4 pose[3 * MAX_BONES];
#else
uniform vec4 pose[3];
#endif

mat3x4 toWorld()
{
#ifdef SKINNED
    ivec2 bone = ivec2(data.xy) * 3;
    return mat3x4(
        mix(pose[bone.x], pose[bone.y], moreData.x),
        mix(pose[bone.x + 1], pose[bone.y + 1], moreData.x),
        mix(pose[bone.x + 2], pose[bone.y + 2], moreData.x));
#else
    return mat3x4(pose[0], pose[1], pose[2]);
#endif
}

vec4 project(vec3 world)
{
    return vec4(world, 1.0) * viewProjection;
}

// A point or a way on the shadow map as "sunAt" takes it: in texels, and in depth. They are worked out here once for many pixels.
vec3 onShadowMap(vec4 world)
{
#ifdef SHADOW_SIZE
    const float bias = 0.0012;
    const vec3 scale = vec3(SHADOW_SIZE, SHADOW_SIZE, 1.0) * 0.5;
    return (world * shadowMatrix).xyz * scale + (scale - vec3(0.5, 0.5, bias)) * world.w;
#else
    return vec3(0.0);
#endif
}

float fogAt(vec3 world)
{
    float far = clamp((distance(eye, world) - fogRange.x) / (fogRange.y - fogRange.x), 0.0, 1.0);
    return max(far * far, mist.z * clamp((mist.x - world.y) / mist.y, 0.0, 1.0));
}

#ifdef DISSOLVING
uniform vec4 _Veil;
uniform float veil;

// What share is left of each thing of the mesh. A skinned mesh is one thing.
#ifdef SKINNED
uniform vec4 shares[1];
#else
uniform vec4 shares[MAX_THINGS / 4 + 1];
#endif

// To be called when the corner is in its place. Gives what "dissolve" needs: the share that is left of this thing, and the least share.
vec2 giveWay()
{
#ifdef SKINNED
    float share = shares[0].x;
#else
    int thing = int(data.z);
    float share = shares[thing / 4][thing % 4];
#endif

    float least = _Veil.x * veil;
    // What is wholly gone would still cost each of its pixels, and it may be all that the lens sees: so it goes behind the horizon.
    if (share + least == 0.0)
        gl_Position = vec4(0.0, 0.0, 2.0, 1.0);
    return vec2(share, least);
}
#endif
#endif

#ifdef FRAGMENT
#define VARYING in

out vec4 pixel;

uniform sampler2D shadowMap;

// 1 in the sun, 0 in shadow. Four reads blended by hand cost a software renderer less than its own comparing filter.
float sunAt(vec3 onMap)
{
#ifdef SHADOW_SIZE
    const float size = float(SHADOW_SIZE);
    vec2 corner = floor(onMap.xy);
#ifdef GL_ARB_texture_gather
    vec4 depths = textureGather(shadowMap, (corner + 1.0) / size).wzxy;
#else
    vec4 depths = vec4(
        texture(shadowMap, (corner + 0.5) / size).r,
        texture(shadowMap, (corner + vec2(1.5, 0.5)) / size).r,
        texture(shadowMap, (corner + vec2(0.5, 1.5)) / size).r,
        texture(shadowMap, (corner + 1.5) / size).r);
#endif
    vec4 lit = step(min(onMap.z, 1.0), depths);
    vec2 shares = onMap.xy - corner;
    vec2 rows = mix(lit.xy, lit.zw, shares.y);
    return mix(rows.x, rows.y, shares.x);
#else
    return 1.0;
#endif
}

#ifdef DISSOLVING
// Drops pixels of an even pattern, which needs no sorting.
void dissolve(vec2 clearing)
{
    // Right at the eye, even the veil would fill the picture.
    float kept = max(clearing.x, clearing.y * clamp(1.0 / gl_FragCoord.w - 0.5, 0.0, 1.0));
    ivec2 cell = ivec2(gl_FragCoord.xy);
    int crossed = cell.x ^ cell.y;
    int rank = (crossed & 1) * 8 + (cell.y & 1) * 4 + (crossed & 2) + (cell.y & 2) / 2;
    if (kept * 16.0 < float(rank) + 0.5)
        discard;
}
#endif

// From linear light to the colour as seen, with a shoulder that keeps bright faces from burning out.
vec3 tone(vec3 light)
{
    return sqrt(max(light / (light * 0.22 + 0.9), 0.0));
}
#endif
