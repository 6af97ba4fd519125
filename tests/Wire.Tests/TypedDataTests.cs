namespace Zelko.Tests;

public class TypedDataTests
{
    sealed class Trophy : SerializableTypedData
    {
        public int horns;
        public string? hunter;
    }

    static TypedObject Decode(string hex) => TypedObject.NewFromBinaryData(new ByteArray(Convert.FromHexString(hex.Replace(" ", ""))));

    static TypedObject OfEveryType()
    {
        var inner = new TypedArray();
        inner.AddNull();
        inner.AddTypedObject(new TypedObject());
        var all = new TypedObject();
        all.PutBool("a", true);
        all.PutByte("b", 200);
        all.PutShort("c", -2);
        all.PutInt("d", 1);
        all.PutLong("e", -3);
        all.PutFloat("f", 1.5f);
        all.PutDouble("g", -2);
        all.PutUtfString("h", "🦖");
        all.PutBoolArray("i", [true, false]);
        all.PutByteArray("j", new ByteArray([9]));
        all.PutShortArray("k", [1]);
        all.PutIntArray("l", [-1]);
        all.PutLongArray("m", [2]);
        all.PutFloatArray("n", [1]);
        all.PutDoubleArray("o", []);
        all.PutUtfStringArray("p", ["x", ""]);
        all.PutTypedArray("q", inner);
        return all;
    }

    [Fact]
    public void EveryTypeHasItsBytesAndComesBack()
    {
        const string Bytes = "12 0011 000161 01 01 000162 02 C8 000163 03 FFFE 000164 04 00000001 000165 05 FFFFFFFFFFFFFFFD"
            + "000166 06 3FC00000 000167 07 C000000000000000 000168 08 0004 F09FA696 000169 09 0002 0100 00016A 0A 00000001 09"
            + "00016B 0B 0001 0001 00016C 0C 0001 FFFFFFFF 00016D 0D 0001 0000000000000002 00016E 0E 0001 3F800000 00016F 0F 0000"
            + "000170 10 0002 000178 0000 000171 11 0002 00 120000";

        var read = Decode(Bytes);

        Assert.Equal(Bytes.Replace(" ", ""), Convert.ToHexString(OfEveryType().ToBinary().Bytes));
        Assert.Equal(OfEveryType().GetDump(), read.GetDump());
        Assert.Equal((-2, 1.5f, "🦖"), (read.GetShort("c"), read.GetFloat("f"), read.GetUtfString("h")));
    }

    [Fact]
    public void AMissingValueIsTheDefaultAndOneOfAnotherTypeAnError()
    {
        var all = OfEveryType();
        all.PutInt("a", 5);

        Assert.Equal(("a", 5), (all.GetKeys()[0], all.GetInt("a")));
        Assert.Equal(0, all.GetInt("missing"));
        Assert.Null(all.GetTypedArray("q")!.GetUtfString(2));
        Assert.Throws<TypedError>(() => all.GetInt("f"));
        Assert.Throws<TypedError>(() => all.GetTypedArray("q")!.GetInt(0));
    }

    [Theory]
    [InlineData("12 00", "Byte data is insufficient. Size: 2 byte(s)")]
    [InlineData("11 0000", "Invalid TypedDataType. Expected: TYPED_OBJECT, found: 17")]
    [InlineData("12 FFFF", "Can't decode TypedObject. Size is negative: -1")]
    [InlineData("12 0001 000161 13", "Unknow TypedDataType ID: CLASS")]
    [InlineData("12 0001 000161 0C FFFE", "Array negative size: -2")]
    [InlineData("12 0001 000161 0A 7FFFFFFF", "Could not decode value for TypedObject with key: a")]
    [InlineData("12 0001 000161 12 0002 00022443 08 000158 00022446 11 0000", "Cannot find type: X")]
    public void BadBytesAreNamed(string hex, string complaint) =>
        Assert.Contains(complaint, Assert.Throws<TypedCodecError>(() => Decode(hex)).Message);

    [Fact]
    public void NestingAndLengthsAreBounded()
    {
        static string Nested(int depth) => "12 0001 0000" + string.Concat(Enumerable.Repeat("11 0001", depth - 1)) + "00";

        Decode(Nested(32));
        Assert.Throws<TypedCodecError>(() => Decode(Nested(33)));
        Assert.Throws<TypedCodecError>(() => Decode(Nested(21_000)));
        new ByteArray().WriteUTF(new string('x', 32768));
        Assert.Throws<TypedCodecError>(() => new ByteArray().WriteUTF(new string('x', 32769)));
    }

    [Fact]
    public void OnlyAKnownClassComesBackAsAnInstance()
    {
        var sent = new TypedObject();
        sent.PutClass("prize", new Trophy { horns = 3, hunter = "Ana" });

        var read = (Trophy)new DefaultTypedDataSerializer(typeof(Trophy)).Binary2Object(sent.ToBinary()).GetClass("prize")!;

        Assert.Equal((3, "Ana"), (read.horns, read.hunter));
        Assert.Throws<TypedCodecError>(() => TypedObject.NewFromBinaryData(sent.ToBinary()));
    }

    [Fact]
    public void MutatedBytesDecodeOrFailAsCodecErrors()
    {
        var chance = new Random(1);
        for (int round = 0; round < 5000; round++)
        {
            byte[] bytes = OfEveryType().ToBinary().Bytes;
            for (int change = 0; change < 3; change++)
                bytes[chance.Next(bytes.Length)] = (byte)chance.Next(round % 2 == 0 ? 20 : 256);

            Assert.True(Record.Exception(() => TypedObject.NewFromBinaryData(new ByteArray(bytes))) is null or TypedCodecError);
        }
    }
}
