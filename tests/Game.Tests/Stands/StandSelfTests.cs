/*
 * Runs one of the stands' own tests per case by its launch key and judges it from outside, by the
 * exit code and the Russian verdict among the lines the game has said. Both theories start the
 * same stand with the same seed and wait until the game wants to end. The first leaves the test
 * alone and expects code 0; the second takes away what the test needs and expects code 1.
 */
using Tarnwel;

namespace Game.Tests.Stands;

/// <summary>The stands' own tests, which a launch key starts. They end the program by themselves, also when they fail.</summary>
public class StandSelfTests
{
    [Theory]
    [InlineData("--pecktest",    "Проверка клевка (№106, №107): за строем машин (шар x -140) — клевков 3 из 3; ")]
    [InlineData("--aimtest",     "Проверка прицела: t=20.0 глаз (")]
    [InlineData("--rocketfrogs", "Ракеты по лягушкам (без промаха жребием): долетело ")]
    [InlineData("--orbkilltest", "Проверка добивания шара: подбитый шар добит и лопнул за ")]
    [InlineData("--orbdie",      "Гибель шара: искр ")]
    [InlineData("--titantest",   "Титан, проверка окончена: x=")]
    [InlineData("--swaptest",    "Пересадка, проверка окончена: со спины — в шагоходе")]
    [InlineData("--hatchtest",   "Шахта, проверка окончена")]
    public void AStandsTestEndsWithItsVerdict(string key, string verdict)
    {
        using var party = new Party("--polygon=титан", "--seed=5", key);
        party.Until(() => App.Ending, 200);
        Assert.Equal(0, App.ExitCode);
        Assert.Contains(party.Said, line => line.StartsWith(verdict));
    }

    /// <summary>Without its creatures, orb or titan a test can't succeed. It must give up instead of waiting for ever.</summary>
    [Theory]
    [InlineData("--pecktest",    "Итог: НЕ ГОДНО")]
    [InlineData("--orbkilltest", "Проверка добивания шара: за 60 с подбитый шар никто не добил. Итог: плохо")]
    [InlineData("--orbdie",      "Гибель шара: действо не доиграно. Итог: плохо")]
    [InlineData("--swaptest",    "Пересадка, проверка: в Титана не пересел")]
    public void AStandsTestThatFailsEndsWithCodeOne(string key, string verdict)
    {
        using var party = new Party("--polygon=титан", "--seed=5", key);
        var world = party.World;
        // Whichever place the key opens must be there, and two frames old, before anything can be
        // taken out of it.
        party.Until(() => world.PolygonOpen || world.Titans.IsOpen, 5);
        party.Frames(2);
        // Walks over a copy, as a foe that vanishes may leave the list during the loop.
        foreach (var foe in world.Enemies.ToArray()) foe.Vanish();
        if (key == "--orbdie") world.Orbs[0].Object.Discard();
        if (key == "--swaptest") world.Stage.GetAll<TitanRig>()[0].SetVisible(false);
        party.Until(() => App.Ending, 200);
        Assert.Equal(1, App.ExitCode);
        // A failed test may report among the errors, and with words before the verdict, hence both
        // lists and Contains.
        Assert.Contains([.. party.Said, .. party.TakeErrors()], line => line.Contains(verdict));
    }
}
