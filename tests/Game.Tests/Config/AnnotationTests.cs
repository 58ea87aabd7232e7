using Tarnwel;

namespace Game.Tests.Config;

/// <summary>What the attributes of the configuration's fields say about the settings editor's pages.</summary>
public class AnnotationTests
{
    class Walk
    {
        [Shared, Group("Ходьба", "Note"), Param("A", "", 0, 1, 1)] public float a;
        [Param("B", "", 0, 1, 1)] public float b;
        [Group("Шаг", null, 2, "Ходьба"), Param("C", "", 0, 1, 1)] public float c;
        [Param("D", "", 0, 1, 1)] public float d;
    }

    class Ungrouped
    {
        public float unseen;
        [Param("A", "", 0, 1, 1)] public float a;
        [Group("Шаг"), Param("B", "", 0, 1, 1)] public float b;
    }

    [Fact]
    public void RowsWithoutAHeadingOfTheirOwnStandUnderMain()
    {
        // Title, note, level and parent of the heading that starts at a field, and whether no field declares it.
        string Group<T>(string field) =>
            GroupAttribute.Of(typeof(T).GetField(field)) is { } g ? $"{g.Title}/{g.Note}/{g.Level}/{g.Parent}/{g.Main}" : null;

        Assert.Equal("Основное/Note/2/Ходьба/True", Group<Walk>("a"));
        Assert.Null(Group<Walk>("b"));
        Assert.Equal("Шаг//2/Ходьба/False", Group<Walk>("c"));
        Assert.Null(Group<Ungrouped>("unseen"));
        Assert.Equal("Основное//1//True", Group<Ungrouped>("a"));
        // The music's few rows stand on a board of their own, without headings.
        Assert.Null(Group<GameConfig.MusicCfg>("on"));
        // [Shared] on the field that begins a heading holds for all rows below that heading.
        Assert.Equal([true, true, false, false], typeof(Walk).GetFields().Select(SharedAttribute.Of));
    }

    [Fact]
    public void HomesAreAMaskOfBiomes()
    {
        var (wastes, desert, winter) = (Biomes.All[0], Biomes.All[1], Biomes.All[2]);
        // −1 has all bits: every biome.
        Assert.All(Biomes.All, biome => Assert.True(HomesAttribute.Has(-1, biome)));
        Assert.Equal([true, false, true], new[] { wastes, desert, winter }.Select(b => HomesAttribute.Has(0b101, b)));
        Assert.False(HomesAttribute.Has(0b101, null));
        Assert.Equal(0b11101, HomesAttribute.With(-1, desert, on: false));
        Assert.Equal(0b111, HomesAttribute.With(0b101, desert, on: true));
    }

    /// <summary>
    /// The list holds pairs: a creature's number, from 1 on, and the seconds between its appearances, 15 for a new pair. The creature
    /// takes over the pair with the index "pair", or gets a new one at the end.
    /// </summary>
    [Theory]
    [InlineData(new float[] { 4, 20 }, 1, 4, new float[] { 4, 20 })]
    [InlineData(new float[] { 4, 20 }, 1, 7, new float[] { 4, 20, 7, 15 })]
    [InlineData(new float[] { 4, 20 }, 0, 7, new float[] { 7, 20 })]
    [InlineData(new float[] { 4, 20 }, 0, 0, new float[] { 4, 20 })]
    [InlineData(null, 0, 7, new float[] { 7, 15 })]
    public void ACreatureStandsInAListOnlyOnce(float[] list, int pair, int number, float[] changed) =>
        Assert.Equal(changed, CreatureList.Put(list, pair, number, stride: 2, every: 15));

    [Fact]
    public void CreatureListsReadAsSentences()
    {
        Assert.Equal("никто", CreatureList.Text([], stride: 1, unit: ""));
        Assert.Equal("Лягушка 20 с, №42 0.33 с", CreatureList.Text([4, 20, 42, 0.333f], stride: 2, unit: "с"));
        Assert.Equal([7f, 15f], CreatureList.Drop([4, 20, 7, 15], i: 0, stride: 2));
    }
}
