namespace Zelko.VNetSdk;

/// <summary>A ring of a fixed size, first in, first out. One slot always stays free, so that equal indices mean empty.</summary>
public sealed class CircleBuffer<T>(int size)
{
    readonly T[] m_datas = new T[size];
    int m_read_index;
    int m_write_index;

    public bool IsFull => Next(m_write_index) == m_read_index;

    public int Count() => (m_write_index - m_read_index + size) % size;

    /// <summary>False, and the item is dropped, when the ring is full.</summary>
    public bool write(T item)
    {
        if (IsFull)
            return false;

        m_datas[m_write_index] = item;
        m_write_index = Next(m_write_index);
        return true;
    }

    public bool read(out T item)
    {
        item = m_datas[m_read_index];
        if (Count() == 0)
            return false;

        m_datas[m_read_index] = default!;
        m_read_index = Next(m_read_index);
        return true;
    }

    public void Clear()
    {
        Array.Clear(m_datas);
        m_read_index = m_write_index = 0;
    }

    int Next(int index) => (index + 1) % size;
}
