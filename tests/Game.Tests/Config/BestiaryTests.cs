using Tarnwel;

namespace Game.Tests.Config;

public class BestiaryTests
{
    class Lists
    {
        /// <summary>
        /// Numbers of creatures, each followed by the seconds between its appearances. A creature that is added to the
        /// list gets the seconds of Every.
        /// </summary>
        [Creature(Every = 5)] public float[] pairs = [5, 0.3f, 99, 0.7f];
        [Creature] public float one = 50;
        [Creature] public float nobody;
    }

    [Fact]
    public void EveryKindHasItsNumber()
    {
        Assert.Equal(
            "Leech Boogie Gorilla Frog Digger Glider Spitter Brooder Shaker Grapple SandFleas Gimlet Roller Chain Periscope Saltwing Sandwhale",
            string.Join(' ', Bestiary.All.Select(card => card.English)));
        Assert.Equal(Enumerable.Range(1, 17), Bestiary.All.Select(card => card.Number));
        Assert.All(Bestiary.All, card => Assert.Equal(card.Number, Bestiary.NumberOf(Type.GetType($"Tarnwel.{card.English}, Tarnwel"))));
        Assert.Equal(0, Bestiary.NumberOf(typeof(string)));

        // The salt den puts out its claw by itself; any other creature that is in no catalogue would never come.
        var classes = typeof(Enemy).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Enemy)) && !type.IsAbstract);
        Assert.Equal([typeof(SaltClaw)], classes.Where(type => Bestiary.NumberOf(type) == 0));
    }

    /// <summary>Numbers are rounded, and halves to the even number: the second kind, and the fourth.</summary>
    [Theory]
    [InlineData(2.5f, "Бабайка")]
    [InlineData(3.5f, "Лягушка")]
    [InlineData(16.6f, "Песчаный кит")]
    [InlineData(0.4f, "никто")]
    [InlineData(-1, "никто")]
    [InlineData(42, "№42")]
    public void SettingsNumberKindsInFloats(float number, string title) => Assert.Equal(title, Bestiary.TitleOf(number));

    [Fact]
    public void MistakesInTheCatalogsAreReported()
    {
        using var folder = new ConfigFolder();
        Bestiary.CheckKinds([BeastParts.Leech, new BeastParts.Kind("ПИЯВКА", "x", 1).Born<Frog>().Num(1), new BeastParts.Kind("Тень", "y", 1)]);
        Bestiary.CheckNumbers("лист", new Lists());
        Assert.Equal(
        [
            "Твари: имя «ПИЯВКА» уже есть у другого вида — имена не повторяются",
            "Твари: номер 1 и у «Пиявка», и у «ПИЯВКА» — номера не повторяются",
            "Твари: у «Тень» нет класса — допиши .Born<…>() в строке каталога",
            "Твари: у «Тень» нет номера в общей базе — допиши .Num(…) в строке каталога",
            "Твари: в настройке «pairs» раздела «лист» номер 99, а такого вида в общей базе нет",
            "Твари: в настройке «one» раздела «лист» номер 50, а такого вида в общей базе нет",
        ], folder.Complaints);
    }

    [Fact]
    public void KindsFollowTheLiveSettings()
    {
        using var folder = new ConfigFolder();
        GameConfig.Load();
        var enemies = GameConfig.I.enemies;
        enemies.leechFrom = 0;
        enemies.frogFrom = 2.5f;
        enemies.speedLeech = 33;
        BeastParts.Grapple.SetBodyHp(-5);

        // The first night is 1. The 0 means that a grapple comes for the tree, and not by the nights' plan.
        Assert.Equal((1, 2, 0), (BeastParts.Leech.FromSol, BeastParts.Frog.FromSol, BeastParts.Grapple.FromSol));
        Assert.Equal((33f, 0f), (BeastParts.Leech.Speed(null), enemies.grappleHp));
        Assert.Equal([true, false], new[] { BeastParts.Grapple, BeastParts.Leech }.Select(kind => kind.LivesOn(Biomes.All[1])));

        var gear = BeastParts.Digger.Roll(RaidPlan.Dice.Seeded(1));
        Assert.Equal(enemies.speedDiggerPaws, BeastParts.Digger.Speed(BeastParts.Digger.Gears[0]));
        Assert.Equal($"digger_{gear.Key}_walk", BeastParts.Digger.Sheet(gear, "walk"));
        Assert.Equal(("gimlet_swim", "leech"), (BeastParts.Gimlet.Sheet(null, "swim"), BeastParts.Leech.Sheet(null, "walk")));
        Assert.Null(BeastParts.Leech.Roll());
    }
}
