using System.Reflection;
using Tarnwel;

namespace Game.Tests.Tools.Settings;

/// <summary>What the settings window reads out of titles, captions and queries.</summary>
public sealed class SettingsWordsTests
{
    [Theory]
    [InlineData("Shift + W — построить стену", "LShift RShift W")]
    [InlineData("2–0 — перемотка", "0 Num0 1 Num1 2 Num2")]
    [InlineData("f3-F1", "F3")]    // without a dash, a hyphen ends the keys
    [InlineData("f3–F1 — виды", "F1 F2 F3")]
    [InlineData("Пробел + enter — прыжок", "Space Enter NumEnter")]
    [InlineData("F12 + F13 + A–D + –5 + 5–", "F12")]    // there is no F13, and letters have no ranges
    [InlineData("— без клавиши", "")]
    [InlineData("ё - полный бак", "Ё")]
    public void ACaptionNamesItsKeys(string caption, string keys) =>
        Assert.Equal(keys, string.Join(' ', SettingsMenu.KeysOf(caption)));

    /// <param name="score">6 if a word of the title begins so, 4 if the title has it elsewhere, 1 if only the hint has it.</param>
    [Theory]
    [InlineData("ЁЛК", "Ёлки у дома", "", 6)]
    [InlineData("елк", "Густые ёлки", "", 6)]
    [InlineData(" лки ", "Ёлки", "", 4)]
    [InlineData("ели", "Ёлки", "Деревья и ели.", 1)]
    [InlineData("густые елки", "Ёлки густые", "Густые.", 0)]    // the words must follow each other
    [InlineData("   ", "Ёлки", "", 0)]
    public void TheBeginningOfAWordFitsBest(string query, string title, string hint, int score) =>
        Assert.Equal(score, SettingsMenu.Score(SettingsMenu.Words(query), SettingsMenu.Norm(title), SettingsMenu.Norm(hint)));

    [Theory]
    [InlineData(0, 0, "Ничего не нашлось")]
    [InlineData(3, 1, "Найдено 3 в 1 разделе")]
    [InlineData(50, 11, "Найдено 50 в 11 разделах")]
    [InlineData(50, 21, "Найдено 50 в 21 разделе")]
    [InlineData(400, 111, "Найдено 400 в 111 разделах")]
    public void TheSearchCountsInGoodRussian(int hits, int pages, string words) =>
        Assert.Equal(words, SettingsMenu.Found(hits, pages));

    [Fact]
    public void FoundLettersAreMarkedAndTitlesBringNoTagsOfTheirOwn()
    {
        GameConfig.I.game.searchMarkColor = 0xFFD600;
        string[] words = SettingsMenu.Words("ел");
        Assert.Equal("<color=#FFD600>Ёл</color>ка ‹b>б<color=#FFD600>ел</color>",
            SettingsMenu.Mark("Ёлка <b>бел", SettingsMenu.Lit("Ёлка <b>бел", words)));
    }

    [Fact]
    public void OnlyNeighboursWithOneStemAreARange()
    {
        string[] pairs = [.. ConfigFields.Of(typeof(Sample)).Where(f => RangePair.ToOf(f) != null)
            .Select(f => (f, p: f.GetCustomAttribute<ParamAttribute>()))
            .Select(row => $"{row.f.Name}-{RangePair.ToOf(row.f).Name} {RangePair.Title(row.p.Title)}: {RangePair.Hint(row.f, row.p)}")];
        Assert.Equal(["turnFrom-turnTo Перестроение: Самое раннее. Самое позднее.", "burnFrom-burnTo Горит: "], pairs);
        Assert.All(ConfigFields.Of(typeof(Sample)), f =>
            Assert.Equal(f.Name is "turnTo" or "burnTo", RangePair.FromOf(f) != null));
    }

    class Sample
    {
        [Param("Перестроение: от", "Самое раннее.", 0, 1, 1)] public float turnFrom;
        public float unseen;
        [Param("Перестроение: до", "Самое позднее.", 0, 1, 1)] public float turnTo;
        [Param("Горит от", "", 0, 1, 1)] public float burnFrom;
        [Param("Горит до", "", 0, 1, 1)] public float burnTo;

        // No ranges: another setting lies between the ends, they have different stems, or different types.
        [Param("Светит от", "", 0, 1, 1)] public float shineFrom;
        [Param("Яркость", "", 0, 1, 1)] public float between;
        [Param("Светит до", "", 0, 1, 1)] public float shineTo;
        [Param("Идёт от", "", 0, 1, 1)] public float goFrom;
        [Param("Едет до", "", 0, 1, 1)] public float rideTo;
        [Param("Счёт от", "", 0, 1, 1)] public int countFrom;
        [Param("Счёт до", "", 0, 1, 1)] public float countTo;
    }
}
