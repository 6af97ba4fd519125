namespace Zelko.Content;

/// <summary>A weighted sum of squared distances from planes, kept as the ten numbers of its symmetric matrix.</summary>
readonly record struct Quadric(double XX, double XY, double XZ, double YY, double YZ, double ZZ, double X, double Y, double Z, double One)
{
    public static Quadric OfPlane(Vector3 normal, Vector3 through, double weight)
    {
        double x = normal.X, y = normal.Y, z = normal.Z, offset = -Vector3.Dot(normal, through);
        return new Quadric(
            weight * x * x, weight * x * y, weight * x * z, weight * y * y, weight * y * z, weight * z * z,
            weight * x * offset, weight * y * offset, weight * z * offset, weight * offset * offset);
    }

    public static Quadric operator +(Quadric a, Quadric b) => new(
        a.XX + b.XX, a.XY + b.XY, a.XZ + b.XZ, a.YY + b.YY, a.YZ + b.YZ, a.ZZ + b.ZZ, a.X + b.X, a.Y + b.Y, a.Z + b.Z, a.One + b.One);

    public double ErrorAt(Vector3 point)
    {
        double x = point.X, y = point.Y, z = point.Z;
        return XX * x * x + YY * y * y + ZZ * z * z + 2 * (XY * x * y + XZ * x * z + YZ * y * z + X * x + Y * y + Z * z) + One;
    }

    /// <summary>The point of least error. A light pull toward <paramref name="near"/> decides where the planes leave it open.</summary>
    public Vector3 Minimum(Vector3 near, bool onSeam)
    {
        double pull = 1e-3 * (XX + YY + ZZ) + 1e-12;
        double xx = XX + pull, yy = YY + pull, zz = ZZ + pull;
        double xy = onSeam ? 0 : XY, xz = onSeam ? 0 : XZ;
        double x = onSeam ? 0 : pull * near.X - X, y = pull * near.Y - Y, z = pull * near.Z - Z;

        // The inverse of a symmetric matrix, by its cofactors.
        double ofXX = yy * zz - YZ * YZ, ofXY = xz * YZ - xy * zz, ofXZ = xy * YZ - xz * yy;
        double ofYY = xx * zz - xz * xz, ofYZ = xy * xz - xx * YZ, ofZZ = xx * yy - xy * xy;
        double determinant = xx * ofXX + xy * ofXY + xz * ofXZ;
        return new Vector3(
            (float)((ofXX * x + ofXY * y + ofXZ * z) / determinant),
            (float)((ofXY * x + ofYY * y + ofYZ * z) / determinant),
            (float)((ofXZ * x + ofYZ * y + ofZZ * z) / determinant));
    }
}
