using System.Text.Json;
using Zelko.VNetSdk;

namespace Zelko.Tests;

public sealed class MessageTests : EngineTest
{
    static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    static string Spell(object? message) => JsonSerializer.Serialize(message, WithFields);

    [Fact]
    public void EveryRecordGoesThereAndBackUnderItsKeys()
    {
        foreach (var (message, keys) in Samples.All())
        {
            var (id, body) = Envelope.Open(TypedObject.NewFromBinaryData(Envelope.Seal(message).ToBinary()));

            Assert.Equal(keys, string.Join(' ', body!.GetKeys()));
            Assert.Equal(Spell(message), Spell(nmsg_struct.UnPack(id, new BodyReader(body))));
        }
    }

    [Fact]
    public void AMessageHasTheBytesThatOtherBuildsExpect() => Assert.Equal(
        "120002" + "0007" + "6D736768656164" + "040000000B" + "0004" + "64617461" + "120001" + "0003" + "77696E" + "0101",
        Convert.ToHexString(Envelope.Seal(new nmsg_game_over(true)).ToBinary().Bytes));

    [Fact]
    public void APoseGoesThereAndBackInBothForms()
    {
        var node = new SceneNode("posed") { Position = new(1, 2, 3), LocalEulerAngles = new(10, 20, 30) };
        var pose = NetworkTransform.FromTransform(node);
        pose.TimeStamp = 2.5;
        var data = new TypedObject();
        pose.ToTypedObject(data);

        NetworkTransform[] read = [NetworkTransform.FromTypedObject(data), NetworkTransform.FromTypedArray(pose.ToTypedArray())];

        Assert.All(read, each => Assert.Equal((false, 2), (each.IsDifferent(node, 0.01f), each.TimeStamp)));
    }
}
