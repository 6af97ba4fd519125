namespace Zelko;

/// <summary>Rays from the camera. What stands between it and the hunter has given way to it, and so it does to their aim.</summary>
public static class Crosshair
{
    /// <summary>The first thing that a look past the hunter meets.</summary>
    public static bool Meets(Ray look, CCharPlayer hunter, float length, int layers, out RayHit hit)
    {
        bool isMet = Physics.Ray(look, length, layers, out hit);
        float abreast = Vector3.Dot(hunter.GetUpBodyPos() - look.Origin, look.Direction);
        if (!isMet || hit.Distance >= abreast || hit.Node.Layer != PhysicLayer.LayerSceneProp)
            return isMet;

        isMet = Physics.Ray(look.At(abreast), look.Direction, length - abreast, layers, out hit);
        hit = hit with { Distance = hit.Distance + abreast };
        return isMet;
    }
}
