using Tarnwel;

namespace Game.Tests.Stands;

/// <summary>The tests of the stands that a launch key starts. They end the program by themselves, also when they fail.</summary>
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
    public void OneEndsWithItsVerdict(string key, string verdict)
    {
        using var party = new Party("--polygon=титан", "--seed=5", key);
        party.Until(() => App.Ending, 200);
        Assert.Equal(0, App.ExitCode);
        Assert.Contains(party.Said, line => line.StartsWith(verdict));
    }
}
