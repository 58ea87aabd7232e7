/*
 * Checks how Json turns fields into text and back, using small private classes whose fields each
 * stand for one rule: written, skipped, missing or limited. Json.Write and Json.Read are checked
 * against each other and against fixed texts, while Json.ReadInto changes a record that already
 * holds values. Broken texts must throw a FormatException, but a sound text with an unfitting
 * value only leaves that field as it was.
 */
namespace Tarnwel.Engine.Tests;

public class JsonTests
{
    /// <summary>
    /// Moods are written as numbers. Angry is 5 and not 1, so writing the position instead of the
    /// value would show.
    /// </summary>
    enum Mood { Calm, Angry = 5 }

    /// <summary>
    /// Lacks the Serializable mark, so a field of this type is left out even though it is public.
    /// </summary>
    class Plain
    {
        public int secret = 4;
    }

    [Serializable]
    class Inner
    {
        /// <summary>
        /// NaN as the default shows whether a value was read or a new object was made.
        /// </summary>
        public float at = float.NaN;
        public string name = "none";
    }

    [Serializable]
    class Base
    {
        public int first = 1;
    }

    [Serializable]
    class Record : Base
    {
        public float share = 0.44f;
        public float whole = 25;
        public bool on = true;
        public string text;
        public Mood mood = Mood.Angry;
        public Vector2 place = new(1, 2.5f);
        public Inner inner;
        public List<Inner> many = [];
        public float[] numbers = [1, 2];
        public long big = long.MaxValue;

        // Missing, it is written as null: a new record in its place would hold another one, and so on.
        public Record self;

        /// <summary>
        /// From here on no field may appear in the text: each breaks one condition, by its type,
        /// its mark, being readonly or not being public.
        /// </summary>
        public Plain unmarked = new();
        [NonSerialized] public int passing = 7;
        public readonly int fixedOne = 8;
        public Dictionary<string, int> table = [];
        internal int hidden = 9;
    }

    [Fact]
    public void WritesFieldsInOrderWithMissingRecordsAsNewOnes()
    {
        // The field of the base class comes first. A missing text becomes "" and a missing Inner
        // is written with its defaults. The float 0.44 appears with the digits of the double it
        // widens to.
        Assert.Equal(
            """{"first":1,"share":0.4399999976158142,"whole":25.0,"on":true,"text":"","mood":5,"place":{"x":1.0,"y":2.5}""" +
            ""","inner":{"at":NaN,"name":"none"},"many":[],"numbers":[1.0,2.0],"big":9223372036854775807,"self":null}""",
            Json.Write(new Record()));
    }

    [Fact]
    public void ReadsBackExactlyWhatItWrote()
    {
        var record = new Record
        {
            share = 1e-20f,
            whole = float.NegativeInfinity,
            text = "«Ёж»\t\"\\\n\u0001/",
            mood = Mood.Calm,
            inner = new() { at = 0.1f },
            many = [new(), new() { name = "b" }],
            numbers = [float.MaxValue, float.Epsilon, -0f],
        };
        string pretty = Json.Write(record, pretty: true);
        var back = Json.Read<Record>(pretty);
        // Record has no equality of its own, so the two texts are compared. The next check looks
        // at the values themselves, in case writing hides a difference.
        Assert.Equal(pretty, Json.Write(back, pretty: true));
        Assert.Equal((record.text, record.share, record.inner.at), (back.text, back.share, back.inner.at));
        Assert.Contains("\n    \"many\": [\n        {\n            \"at\": NaN,", pretty);
    }

    [Fact]
    public void ChangesOnlyWhatTheTextNames()
    {
        // With at = 3 it shows that the inner record is filled in place: a new one would have NaN
        // there.
        var record = new Record { inner = new() { at = 3 } };
        Json.ReadInto("""
            { "gone": [{"a": "}"}, null, 1e3], "inner": {"name": "new"}, "share": "a text", "numbers": [4], "text": null,
              "big": 1e99, "mood": 5.0, "self": null, "on": 0, "place": {"y": -1} }
            """, record);
        // The unknown "gone" is skipped whole, including the brace inside its string, which must
        // not end the object.
        Assert.Equal((3, "new"), (record.inner.at, record.inner.name));
        Assert.Equal((0.44f, "", long.MaxValue), (record.share, record.text, record.big));
        Assert.Equal((Mood.Angry, true), (record.mood, record.on));
        // A list is replaced, not added to: [1, 2] becomes [4].
        Assert.Equal([4], record.numbers);
        // Only y is named, so x keeps its 1.
        Assert.Equal(new Vector2(1, -1), record.place);
        Assert.Null(record.self);
    }

    /// <summary>
    /// The fault may also sit in a field that Record doesn't have, like "gone": skipped values are
    /// checked as well.
    /// </summary>
    [Theory]
    [InlineData("""{"share": 1""")]
    [InlineData("""{"share" 1}""")]
    [InlineData("""{"share": 1 "on": true}""")]
    [InlineData("""{"share": 1.2.3}""")]
    [InlineData("""{"on": tru}""")]
    [InlineData("""{"gone": nil}""")]
    [InlineData("""{"text": "a}""")]
    [InlineData("""{"text": "\u12"}""")]
    [InlineData("""{"text": "a"} more""")]
    public void RefusesBrokenTexts(string text) => Assert.Throws<FormatException>(() => Json.Read<Record>(text));

    [Fact]
    public void RefusesTextsThatWouldOverflowTheStack()
    {
        // The brackets stand in an unknown field, so skipping needs a depth limit too. A stack
        // overflow can't be caught in .NET and would end the whole process.
        string deep = new string('[', 100_000);
        Assert.Throws<FormatException>(() => Json.Read<Record>("{\"gone\": " + deep));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData(" null ")]
    public void GivesNothingForAnEmptyText(string text) => Assert.Null(Json.Read<Record>(text));

    /// <summary>
    /// Order doesn't matter, but a value of the wrong type doesn't count, and naming "at" twice
    /// doesn't make up for the missing "name".
    /// </summary>
    [Theory]
    [InlineData("""{"at":1,"name":"a"}""", true)]
    [InlineData("""{"name":"a","at":1}""", true)]
    [InlineData("""{"at":1}""", false)]
    [InlineData("""{"at":1,"name":2}""", false)]
    [InlineData("""{"at":1,"at":2}""", false)]
    public void TellsWhetherEveryFieldHasItsValue(string text, bool complete)
    {
        Json.Read<Inner>(text, out bool whole);
        Assert.Equal(complete, whole);
    }

    [Serializable]
    [MostItems(each: 3, together: 6)]
    class Measured
    {
        public List<Measured> inner = [];
        public int[] few = [];
        /// <summary>
        /// Its own limit of 8 replaces the 3 of the class, and its items don't count towards the 6
        /// together.
        /// </summary>
        [MostItems(8)] public int[] many = [];
    }

    /// <summary>
    /// Items add up across nested records: two inner records with two numbers each make 2 + 4 = 6,
    /// which is allowed, and a third, empty one makes 7. In the fifth text 3 + 3 reach the limit,
    /// while the 8 in "many" stay outside the sum.
    /// </summary>
    [Theory]
    [InlineData("""{"few":[1,2,3]}""",                                                  true)]
    [InlineData("""{"few":[1,2,3,4]}""",                                                false)]
    [InlineData("""{"inner":[{"few":[1,2]},{"few":[1,2]}]}""",                          true)]
    [InlineData("""{"inner":[{"few":[1,2]},{"few":[1,2]},{}]}""",                       false)]
    [InlineData("""{"few":[1,2,3],"many":[1,2,3,4,5,6,7,8],"inner":[{},{},{}]}""",      true)]
    [InlineData("""{"many":[1,2,3,4,5,6,7,8,9]}""",                                     false)]
    public void AListThatIsTooLongIsRefusedAndSoAreTooManyTogether(string text, bool taken)
    {
        if (taken) Assert.NotNull(Json.Read<Measured>(text));
        else Assert.Throws<FormatException>(() => Json.Read<Measured>(text));
    }
}
