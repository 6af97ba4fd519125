/*
 * Checks name cards on their way through XML, photo handling and the saved cache. A card keeps its
 * data in m_NCPack, which is what travels, and a receiver needs nothing else to read it. SetPhoto
 * takes a Texture or raw bytes, and unusable bytes leave the card without a photo. The cache holds
 * cards by id, and its Update also ages them.
 */
using System.Text;

namespace Zelko.Tests;

public class NameCardTests : TableTest
{
    [Fact]
    public void ThePlayersCardTravelsAsPlainXml()
    {
        var save = new iDataCenter { CombatPower = 123456, AvatarWrist = 60001 };
        save.SetPhoto(new Texture(128, 64));
        var own = new CNameCardInfo();
        save.GenerateNameCard(own);

        byte[] sent = MyUtils.Serialize(own.m_NCPack);
        var received = new CNameCardInfo { m_NCPack = MyUtils.Deserialize<CNCPack>(sent) };

        // GetString keeps the byte order mark, so the pattern must begin with it.
        Assert.Matches("^\uFEFF<\\?xml [^>]*><CNCPack><lvl>1</lvl>", Encoding.UTF8.GetString(sent));
        Assert.Equal((99999, 60001, "Let's go hunting!"), (received.m_nCombatPower, received.m_NCPack.bracelet, received.m_sSignature));
        Assert.Equal([2, 1], received.m_ltWeapon);
        // The 128 by 64 photo is squeezed into the limit without keeping its proportions.
        Assert.True(received.GetPhoto() is { Width: 40, Height: 40 });
    }

    [Fact]
    public void AJpegIsAPhotoUnderTheSameLimits()
    {
        byte[] jpeg = Convert.FromBase64String("""
            /9j/4AAQSkZJRgABAQAAAQABAAD/2wBDAP//////////////////////////////////////////////////////////////////////////////////////
            wAALCABAAIABAREA/8QAFQABAQAAAAAAAAAAAAAAAAAAAAL/xAAUEAEAAAAAAAAAAAAAAAAAAAAA/9oACAEBAAA/AJAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA
            AAAAAAAAAAAAH//Z
            """);
        int frame = jpeg.AsSpan().IndexOf<byte>([0xFF, 0xC0]);
        // A JPEG frame header has marker, length, precision and height in its first seven bytes,
        // then the width, which becomes 0x1000 = 4096 here.
        byte[] wide = [.. jpeg[..(frame + 7)], 0x10, 0x00, .. jpeg[(frame + 9)..]];
        var card = new CNameCardInfo();

        // Too wide, cut inside the height, and cut before the frame header. The good photo is set
        // first each time, so that the bad one has something to remove.
        foreach (byte[] bad in new[] { wide, jpeg[..(frame + 6)], jpeg[..(frame - 6)] })
        {
            card.SetPhoto(jpeg);
            Assert.True(card.GetPhoto() is { Width: 40, Height: 40 });
            card.SetPhoto(bad);
            Assert.False(card.HasPhoto());
        }
    }

    [Fact]
    public void SmallPhotosStayAndHugeOrFalseOnesAreDropped()
    {
        var card = new CNameCardInfo();
        byte[] small = new Texture(32, 24).ToPng();

        // Thirty bytes of a PNG still hold its width and height, so checking the size alone would
        // accept them.
        foreach (byte[] bad in new[] { new Texture(5000, 1).ToPng(), small[..30], "no picture"u8.ToArray() })
        {
            card.SetPhoto(small);
            Assert.True(card.GetPhoto() is { Width: 32, Height: 24 });
            card.SetPhoto(bad);
            Assert.False(card.HasPhoto());
        }
    }

    [Fact]
    public void TheCacheOutlivesTheProcess()
    {
        var cache = new iDataCenterNet { arrRankInfo = [new CRankInfo { m_sID = "ann", m_nBeAdmired = 7 }, null!] };
        var card = new CNameCardInfo { m_sID = "ann", m_sNickName = "Ann", m_nCombatPower = 123456, m_fSceneProccess = 12.5f };
        card.SetPhoto(new Texture(8, 8));
        cache.SetNameCardInfo("ann", card);

        cache.Save();
        var reloaded = Start().m_DataCenterNet;

        // The null entry does not come back, while a list that was not set stays null.
        Assert.Equal(7, Assert.Single(reloaded.arrRankInfo!).m_nBeAdmired);
        Assert.Null(reloaded.arrRankInfoFriends);
        Assert.True(reloaded.GetNameCardInfo("ann") is { m_sNickName: "Ann", m_NCPack: { power: 99999, proc: 12.5f, photo: not null } });
        // The cap of 99999 applies to what is saved; the card in hand keeps its value.
        Assert.Equal(123456, card.m_NCPack.power);
    }

    [Fact]
    public void RankingsAndCardsExpireAfterTenSeconds()
    {
        var (cache, card) = (new iDataCenterNet(), new CNameCardInfo());
        cache.SetNameCardInfo("ann", card);
        Assert.True(cache.IsRankInfoExpired() && card.IsNameCardExpired());

        cache.ResetRankInfoTime();
        card.ResetNameCardTime();
        cache.Update(9);
        Assert.False(cache.IsRankInfoExpired() || card.IsNameCardExpired());

        // 9 + 1 makes exactly ten, which already counts as expired.
        cache.Update(1);
        Assert.True(cache.IsRankInfoExpired() && card.IsNameCardExpired());
    }
}
