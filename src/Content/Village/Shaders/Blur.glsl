// Fills the picture with the main texture. BLURRING smears it along "_Step" and darkens it toward the edges.

VARYING vec2 onTexture;

#ifdef VERTEX
void main()
{
    onTexture = position.xy * 0.5 + 0.5;
    gl_Position = vec4(position.xy, 0.0, 1.0);
}
#endif

#ifdef FRAGMENT
uniform vec4 _Step;
uniform vec4 _Darkness;   // in the middle, at the edge

const vec3 dark = vec3(0.050, 0.095, 0.130);

vec3 pairAt(float steps)
{
    return texture(mainTexture, onTexture + _Step.xy * steps).rgb + texture(mainTexture, onTexture - _Step.xy * steps).rgb;
}

void main()
{
    vec3 sum = texture(mainTexture, onTexture).rgb;
#ifdef BLURRING
    sum = sum * 0.227 + pairAt(1.385) * 0.316 + pairAt(3.231) * 0.0703;
    float outward = smoothstep(0.12, 0.72, length((onTexture - 0.5) * vec2(1.15, 1.0)));
    sum = mix(sum, dark, mix(_Darkness.x, _Darkness.y, outward));
#endif
    pixel = vec4(sum, 1.0);
}
#endif
