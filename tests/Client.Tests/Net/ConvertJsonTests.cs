/*
 * Pins down how loosely typed JSON becomes numbers, text, flags and server responses. Most
 * unreadable values fall back to 0 or empty text, but some conversions throw, and the tests fix
 * which do. Callers elsewhere can therefore tell a harmless default from an error only by knowing
 * the target type.
 */
namespace Zund.Client.Tests.Net;

public class ConvertJsonTests
{
    /// <summary>
    /// Halves round to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. A sign, exponent, space
    /// or comma makes the value unreadable, which yields 0 and not an exception.
    /// </summary>
    [Theory]
    [InlineData("12", 12)]
    [InlineData("\"12\"", 12)]
    [InlineData("2.5", 2)]
    [InlineData("3.5", 4)]
    [InlineData("-1", 0)]
    [InlineData("1e3", 0)]
    [InlineData("\" 7\"", 0)]
    [InlineData("\"1,5\"", 0)]
    [InlineData("\"NaN\"", 0)]
    [InlineData("true", 0)]
    [InlineData("null", 0)]
    [InlineData("[1]", 0)]
    public void A_number_is_digits_with_at_most_one_point(string json, int expected) =>
        Assert.Equal(expected, ConvertJson.ToInt32(JsonNode.Parse(json)));

    /// <summary>
    /// Numbers keep their spelling, so 1.50 does not become 1.5. The flag ignores case and outer
    /// spaces, though the text keeps both; the number 1 is not true.
    /// </summary>
    [Theory]
    [InlineData("1.50", "1.50", false)]
    [InlineData("1", "1", false)]
    [InlineData("true", "true", true)]
    [InlineData("\" TRUE \"", " TRUE ", true)]
    [InlineData("\"\\\"é\\\"\"", "\"é\"", false)]
    [InlineData("{\"a\":1}", "", false)]
    [InlineData("null", "", false)]
    public void Text_is_the_token_and_only_true_is_true(string json, string text, bool flag)
    {
        Assert.Equal(text, ConvertJson.ToString(JsonNode.Parse(json)));
        Assert.Equal(flag, ConvertJson.ToBoolean(JsonNode.Parse(json)));
    }

    [Fact]
    public void Wide_numbers_keep_every_digit_and_overflow_is_an_error()
    {
        // 3000000000 is readable but above the int limit of 2147483647, so it throws, whereas a
        // byte given 256 becomes 0.
        Assert.Throws<OverflowException>(() => ConvertJson.ToInt32(JsonNode.Parse("3000000000")));
        Assert.Equal(3_000_000_000, ConvertJson.ToInt64(JsonNode.Parse("3000000000")));
        Assert.Equal(ulong.MaxValue, ConvertJson.ToUInt64(JsonNode.Parse("18446744073709551615")));
        Assert.Equal(12ul, ConvertJson.ToUInt64(JsonNode.Parse("12.00")));
        // To_UInt64 accepts an exponent, 1.5 times 1000 here, which ToInt32 reads as 0.
        Assert.Equal(1500ul, ConvertJson.To_UInt64(JsonNode.Parse("1.5e3")));
        Assert.Equal(0, ConvertJson.ToByte(JsonNode.Parse("256")));
        Assert.Equal(
            "Cannot parse -1 to ulong",
            Assert.Throws<FormatException>(() => ConvertJson.ToUInt64(JsonNode.Parse("-1"))).Message
        );
    }

    [Fact]
    public void A_null_member_reads_as_a_missing_one()
    {
        var json = JsonNode.Parse("""{"gone":null,"list":[]}""");

        Assert.Equal(7, json.Int("gone", 7));
        Assert.Null(json.GetValue("list").GetValue("deeper"));
        Assert.Equal(["list"], json.Members().Select(member => member.Key));
    }

    /// <summary>
    /// A reply without a code fails even if it carries a message. When both texts are present, msg
    /// wins over errorMessage.
    /// </summary>
    [Theory]
    [InlineData("""{"code":200}""", true, "")]
    [InlineData("""{"code":500,"errorMessage":"no"}""", false, "no")]
    [InlineData("""{"code":200,"msg":"yes","errorMessage":"no"}""", true, "yes")]
    [InlineData("""{"msg":"yes"}""", false, "yes")]
    public void Only_code_200_is_a_success(string reply, bool succeeded, string message)
    {
        var response = new Response();
        response.Set(JsonNode.Parse(reply));

        Assert.Equal((succeeded, message), (response.Succeeded, response.Message.AsText()));
    }
}
