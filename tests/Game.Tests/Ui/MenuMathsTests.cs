/*
 * Checks the numeric helpers behind the menus, Matrix and VUIMath, without a scene or a loop.
 * Square turns a flat list into a matrix for the algebra tests. The remaining tests call the
 * static functions directly with small numbers that can be followed by hand.
 */
namespace Zelko.Tests;

public class MenuMathsTests
{
    /// <summary>
    /// Entries are given row by row, and their count must be a square number: nine entries make a 3
    /// x 3 matrix, where entry 5 lands in row 1, column 2.
    /// </summary>
    static Matrix Square(params double[] entries)
    {
        var matrix = new Matrix((int)Math.Sqrt(entries.Length));
        for (int i = 0; i < entries.Length; i++)
            matrix[i / matrix.Col, i % matrix.Col] = entries[i];
        return matrix;
    }

    /// <summary>
    /// The second and third matrices have a zero in the upper left corner, so an elimination that
    /// divides by that entry without exchanging rows would fail.
    /// </summary>
    [Theory]
    [InlineData(new double[] { 2, 1, 1, 1 })]
    [InlineData(new double[] { 0, 1, -1, 0 })]
    [InlineData(new double[] { 0, 2, 1, 4, 0, 0, 1, 1, 1 })]
    public void AMatrixOverItselfIsTheUnit(double[] entries)
    {
        var matrix = Square(entries);

        var unit = matrix / matrix;

        // Diagonal entries lie Col + 1 apart in the flat order, at 0, 4 and 8 for three columns.
        for (int i = 0; i < entries.Length; i++)
            Assert.Equal(i % (unit.Col + 1) == 0 ? 1 : 0, unit[i / unit.Col, i % unit.Col], 1e-12);
    }

    [Fact]
    public void MatricesOfTheWrongShapeAreRefused()
    {
        // Its determinant is 1 * 4 - 2 * 2 = 0, so no inverse exists.
        Assert.Throws<InvalidOperationException>(() => Square(1, 2, 2, 4).Inverse());
        Assert.Throws<InvalidOperationException>(() => new Matrix(2, 3).Inverse());
        Assert.Throws<InvalidOperationException>(() => new Matrix(2, 3) * new Matrix(2, 3));
        Assert.Throws<InvalidOperationException>(() => new Matrix(2, 3) - new Matrix(3, 2));
    }

    [Fact]
    public void AMatrixPrintsRowByRow() =>
        Assert.Equal("0 1 \r\n-1 0 \r\n", (Square(1, 2, 3, 4).Transpose() - Square(1, 2, 3, 4)).ToString());

    /// <summary>
    /// From 170 to -170 the short way is 20 degrees across 180, so a step of 5 gives 175. A target
    /// of 540 counts as 180.
    /// </summary>
    [Theory]
    [InlineData(170, -170, 5, 175)]
    [InlineData(10, 20, 50, 20)]
    [InlineData(0, 540, 200, 180)]
    public void AnglesTurnTheShortWay(float from, float to, float most, float turned) =>
        Assert.Equal(turned, VUIMath.RotateTowards(from, to, most));

    /// <summary>
    /// The area runs from 5 to 100. The last rectangle is wider than that and already covers it on
    /// both sides, so it stays.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 5)]
    [InlineData(95, 110, -10)]
    [InlineData(0, 200, 0)]
    public void ARectangleIsMovedIntoItsArea(float left, float right, float way) =>
        Assert.Equal(way, VUIMath.ConstrainRect(new(left, 0), new(right, 1), new(5, 0), new(100, 1)).X);

    [Fact]
    public void ASpringCoversTheSameWayAtEveryFrameRate() =>
        Assert.Equal(VUIMath.SpringLerp(0, 1, 9, 0.02f), VUIMath.SpringLerp(VUIMath.SpringLerp(0, 1, 9, 0.01f), 1, 9, 0.01f), 1e-5f);
}
