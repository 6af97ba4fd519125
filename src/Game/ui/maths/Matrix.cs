using System.Text;

namespace Zelko;

/// <summary>A small dense matrix, all zeros when new. Shapes that do not fit are the caller's mistake, and throw.</summary>
public class Matrix(int row, int col)
{
    readonly double[,] m_data = new double[row, col];

    public Matrix(int n) : this(n, n) { }

    public Matrix(Matrix m) : this(m.Row, m.Col) => Fill((r, c) => m[r, c]);

    public int Row => m_data.GetLength(0);

    public int Col => m_data.GetLength(1);

    public double this[int r, int c]
    {
        get => m_data[r, c];
        set => m_data[r, c] = value;
    }

    public void SetUnit() => Fill((r, c) => r == c ? 1 : 0);

    public void SetValue(double d) => Fill((_, _) => d);

    /// <summary>Swaps two rows.</summary>
    public Matrix Exchange(int i, int j)
    {
        for (int c = 0; c < Col; c++)
            (this[i, c], this[j, c]) = (this[j, c], this[i, c]);
        return this;
    }

    /// <summary>Multiplies a row.</summary>
    public Matrix Multiple(int index, double mul)
    {
        for (int c = 0; c < Col; c++)
            this[index, c] *= mul;
        return this;
    }

    /// <summary>Adds a multiple of the row <paramref name="src"/> to a row.</summary>
    public Matrix MultipleAdd(int index, int src, double mul)
    {
        for (int c = 0; c < Col; c++)
            this[index, c] += this[src, c] * mul;
        return this;
    }

    public Matrix Transpose() => new Matrix(Col, Row).Fill((r, c) => this[c, r]);

    /// <summary>From this row down, the first one whose entry in the column of that number is farthest from 0.</summary>
    public int Pivot(int from) => Enumerable.Range(from, Row - from).MaxBy(r => Math.Abs(this[r, from]));

    public bool IsSquare() => Row == Col;

    public bool IsSymmetric() => IsSquare() && m_data.Cast<double>().SequenceEqual(Transpose().m_data.Cast<double>());

    public double ToDouble() => this[0, 0];

    /// <summary>By Gauss-Jordan elimination.</summary>
    public Matrix Inverse()
    {
        Require(IsSquare(), "the matrix is not square");
        var rest = new Matrix(this);
        var inverse = new Matrix(Row);
        inverse.SetUnit();
        for (int r = 0; r < Row; r++)
            Eliminate(rest, inverse, r);
        return inverse;
    }

    /// <summary>Makes one column of the rest that of the unit matrix, and does the same steps to the inverse.</summary>
    static void Eliminate(Matrix rest, Matrix inverse, int column)
    {
        int pivot = rest.Pivot(column);
        Require(rest[pivot, column] != 0, "the matrix is not invertible");
        double scale = 1 / rest[pivot, column];
        rest.Exchange(column, pivot).Multiple(column, scale);
        inverse.Exchange(column, pivot).Multiple(column, scale);

        for (int r = 0; r < rest.Row; r++)
        {
            double factor = r == column ? 0 : -rest[r, column];
            rest.MultipleAdd(r, column, factor);
            inverse.MultipleAdd(r, column, factor);
        }
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        for (int r = 0; r < Row; r++)
        {
            for (int c = 0; c < Col; c++)
                text.Append(FormattableString.Invariant($"{this[r, c]} "));
            text.Append("\r\n");
        }
        return text.ToString();
    }

    public static Matrix operator +(Matrix a) => new(a);

    public static Matrix operator -(Matrix a) => -1 * a;

    public static Matrix operator +(Matrix a, Matrix b)
    {
        Require(a.Row == b.Row && a.Col == b.Col, "the sizes differ for a sum");
        return new Matrix(a.Row, a.Col).Fill((r, c) => a[r, c] + b[r, c]);
    }

    public static Matrix operator -(Matrix a, Matrix b)
    {
        Require(a.Row == b.Row && a.Col == b.Col, "the sizes differ for a difference");
        return a + -b;
    }

    public static Matrix operator *(Matrix a, Matrix b)
    {
        Require(a.Col == b.Row, "the sizes do not fit for a product");
        return new Matrix(a.Row, b.Col).Fill((r, c) => Enumerable.Range(0, a.Col).Sum(k => a[r, k] * b[k, c]));
    }

    public static Matrix operator *(double d, Matrix m) => new Matrix(m.Row, m.Col).Fill((r, c) => d * m[r, c]);

    public static Matrix operator /(Matrix a, Matrix b) => a * b.Inverse();

    public static Matrix operator /(double d, Matrix m) => d * m.Inverse();

    Matrix Fill(Func<int, int, double> entry)
    {
        for (int r = 0; r < Row; r++)
            for (int c = 0; c < Col; c++)
                this[r, c] = entry(r, c);
        return this;
    }

    static void Require(bool condition, string fault)
    {
        if (!condition)
            throw new InvalidOperationException(fault);
    }
}
