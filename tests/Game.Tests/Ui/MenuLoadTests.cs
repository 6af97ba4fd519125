/*
 * Guards the menus against allocating memory per frame. The constructor builds a heavy scene anew
 * for each test case, and BytesOf measures what a number of loop steps allocate on the test's
 * thread.
 */
namespace Zelko.Tests;

public class MenuLoadTests : ToolkitTest
{
    /// <summary>A list of a hundred rows, each with three sprites and three labels, beside a carousel.</summary>
    public MenuLoadTests()
    {
        var list = Put(new VUIScrollList { size = new(200, 280), arrangement = VUIScrollList.Arrangement.Vertical });
        var carousel = Put(new VUIScrollListCircle { size = new(100, 40), open_fade = true }, x: 170);
        for (int i = 0; i < 100; i++)
        {
            var row = Button();
            for (int part = 0; part < 3; part++)
            {
                Put(new VUIMeshSprite { m_texture = "picture" }, under: row);
                Put(new VUILabel { fontHD = Font, text = $"Hunter {i}" }, under: row);
            }
            list.Add(row);
        }
        for (int i = 0; i < 8; i++)
            carousel.Add(Put(new VUIMeshSprite { m_texture = "picture" }, x: 40 * i, under: carousel).Node);
        // Lets the first layout and mesh building happen here, outside the measured frames.
        Step(3);
    }

    /// <summary>
    /// The counter covers the calling thread alone, so the result speaks for work that the loop
    /// does on this thread.
    /// </summary>
    static long BytesOf(int frames)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(frames);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    [Fact]
    public void NothingIsAllocatedAtRestUnderAHeldButtonOrWhileAListCoasts()
    {
        Assert.Equal(0, BytesOf(30));

        Press(0, 0);
        // The frames that take in the press go unmeasured; the count starts once the button is
        // simply held.
        Step(2);
        Assert.Equal(0, BytesOf(30));

        MoveTo(0, 20);
        Lift();
        Step();
        Assert.Equal(0, BytesOf(30));
    }
}
