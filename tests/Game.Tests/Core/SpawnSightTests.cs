/*
 * Checks when and where the world lets things appear, and which enemy its searches pick.
 * SpawnUnseen stores attempts that TickUnseen repeats until they succeed, and OnScreen tells
 * whether a strip of ground is in view. The spawn queue and the searches are called directly on a
 * ViewStage. OnScreen needs a full party, which is first brought into the wanted state with Until
 * and Seconds.
 */
using Game.Tests.Creatures;
using Tarnwel;

namespace Game.Tests.Core;

public class SpawnSightTests
{
    /// <summary>
    /// 0.05 s is one and a half thirtieths and is rounded up to 2. 10 s would be 300 steps and is
    /// cut to 40, so each step then gets longer. No time at all still makes one step.
    /// </summary>
    [Theory]
    [InlineData(0,     1)]
    [InlineData(0.05f, 2)]
    [InlineData(10,    40)]
    public void FastTimeGoesInStepsOfAThirtiethOfASecondButFortyAtMost(float dt, int steps) =>
        Assert.Equal(steps, World.Slices(dt));

    /// <summary>What waits is tried every quarter of a second, the newest first.</summary>
    [Fact]
    public void WhatCantSpringUpNowIsTriedAgain()
    {
        using var stage = new ViewStage();
        var tried = new List<string>();
        // The only attempt that succeeds at the moment. One that returns true is dropped, so "b"
        // is tried just once.
        string free = "b";
        foreach (string name in new[] { "a", "b", "c" })
            stage.World.SpawnUnseen(name, () => { tried.Add(name); return name == free; }, tryNow: false);
        stage.World.TickUnseen(0.01f);
        Assert.Equal(["c", "b", "a"], tried);
        free = "a";
        // 0.2 s is short of a quarter, so nothing is tried. With 0.1 s more, "c" and "a" get their
        // turn and "a" succeeds; the last 0.3 s finds only "c".
        stage.World.TickUnseen(0.2f);
        Assert.Equal(3, tried.Count);
        stage.World.TickUnseen(0.1f);
        stage.World.TickUnseen(0.3f);
        Assert.Equal(["c", "b", "a", "c", "a", "c"], tried);
    }

    /// <summary>OnScreen tells where nothing may spring up.</summary>
    [Theory]
    [InlineData(0, "wreck", true)]
    [InlineData(1, "wreck", true)]
    [InlineData(1, "room",  true)]
    [InlineData(1, "space", false)]
    public void APlayerSeesTheStreetWhereHeIsUnlessHeIsInSpace(int seat, string where, bool seen)
    {
        // The partner is put this far from the door so that his view can't take it in, and the
        // answer hangs on this seat alone.
        const float FAR = 3000;
        using var party = new Party("--seed=5", "--peace", "--coop", "--secret");
        party.Seconds(6);
        var (w, hero, cabin) = (party.World, Seat.All[seat].Hero, Scenes.First<SecretCabin>().Guests);
        (hero.X, Seat.All[1 - seat].Hero.X) = (cabin.DoorX, cabin.DoorX + FAR);
        if (where == "room") new Explore.Explorer(party).PassDoor(cabin, seat);
        else if (where == "space") Respawn.Begin(w, seat, direct: false);
        else
        {
            w.SpareBodies = 0;
            // The condition is asked again and again, and it deals the next hit only while he is
            // whole or crawling, until he lies.
            party.Until(() =>
            {
                if (hero.Status is Protagonist.Life.Whole or Protagonist.Life.Crawling) hero.DebugHit();
                return hero.Lying;
            }, 20);
        }
        // In this time he has gone in, or woken on the platform.
        party.Seconds(5);
        Assert.Equal(seen, w.OnScreen(cabin.DoorX, half: 0));
    }

    /// <summary>From the titan a player sees more, also the second one, whose partner is far away in his walker.</summary>
    [Fact]
    public void NothingSpringsUpWithinTheViewOfTheSecondPlayersTitan()
    {
        const float HALF = 20, FAR = 3000;
        using var party = new Party("--seed=3", "--peace", "--coop", "--titan", "--cooptitan=1");
        party.Until(static () => TitanField.SeatIn(1), 30);
        party.World.hero.X = TitanField.I.TitanX - FAR;
        // He walks to the right, and the view runs ahead of him.
        Seat.Second.Input.Fed = new() { Axis = 127, Held = 1 << (int)GameInput.Command.Right };
        party.Seconds(14);
        // The strip's middle lies HALF inside the edge of the view, so its outer end just touches
        // the edge. Both sides are tried, as the view is no longer centred on the titan.
        var camera = party.World.views[1].Cam;
        for (int side = -1; side <= 1; side += 2)
            Assert.True(party.World.OnScreen(camera.Object.Position.X + side * (camera.HalfWidth - HALF), HALF));
    }

    [Fact]
    public void TheNearestEnemyIsTheNearestThatWillDo()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        // The last two are equally far from 0. The one added first wins, which is why "far" is
        // expected before "equal".
        var (near, far, equal) = (Beast(20), Beast(-40), Beast(40));
        Assert.Same(near, world.NearestEnemy(x: 0, range: 100));
        Assert.Same(far, world.NearestEnemy(0, 100, e => e != near));
        Assert.Same(far, world.NearestTarget(0, 41, e => e != near));
        // At a range of 41 the beast at -40 was found; with AimHalf taken off 40, neither it nor
        // the one at 40 is in reach.
        Assert.Null(world.NearestTarget(0, 40 - far.AimHalf, e => e != near));
        // One that flees and one that is discarded are both passed over without any filter, which
        // leaves the third.
        near.State = Enemy.St.Flee;
        far.Object.DiscardNow();
        Assert.Same(equal, world.NearestEnemy(0, 100));
        // A test stand has lists of its own.
        world.UseRoster(new());
        Assert.Null(world.NearestEnemy(0, 100));

        Enemy Beast(float x)
        {
            // The searches go through world.Enemies, so a beast has to be entered there to be
            // found.
            var beast = new SceneObject("beast") { Position = new(x, 0) }.Add<Dummy>();
            world.Enemies.Add(beast);
            return beast;
        }
    }
}
