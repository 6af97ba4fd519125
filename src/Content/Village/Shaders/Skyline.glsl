// Peaks, clouds, moon and stars with their light painted on. Toward their feet they fade into the horizon.

flat VARYING vec3 paint;
VARYING vec4 haze;

#ifdef VERTEX
uniform vec4 _GlowWay;   // w: how narrow the glow is
uniform vec4 _Horizon, _GlowHorizon;
uniform vec4 _Clearing;  // the heights between which the haze thins out

void main()
{
    vec3 world = vec4(position, 1.0) * toWorld();
    float glow = pow(max(dot(normalize(world - eye), _GlowWay.xyz), 0.0), _GlowWay.w);
    paint = color.rgb;
    haze = vec4(mix(_Horizon.rgb, _GlowHorizon.rgb, glow), (world.y - _Clearing.x) / (_Clearing.y - _Clearing.x));
    gl_Position = project(world);
}
#endif

#ifdef FRAGMENT
void main()
{
    pixel = vec4(mix(haze.rgb, paint, clamp(haze.a, 0.0, 1.0)), 1.0);
}
#endif
