namespace Zelko;

/// <summary>The function entries of one skill, buff or avatar row, as three parallel arrays.</summary>
public readonly record struct CFuncInfo(int[] m_ltFunc, int[] m_ltValueX, int[] m_ltValueY)
{
    public enum kType
    {
        None,

        /// <summary>The worn stone, whose life a hunter's skills may raise.</summary>
        EquipStone,
    }

    public kType m_nType { get; init; }

    public int Count => Math.Min(m_ltFunc.Length, Math.Min(m_ltValueX.Length, m_ltValueY.Length));

    public (int Func, int X, int Y) this[int index] => (m_ltFunc[index], m_ltValueX[index], m_ltValueY[index]);
}
