using Game.Tests.Space;
using Tarnwel;
using static Tarnwel.PlatformWarlord.Mode;

namespace Game.Tests.Machines;

public class PlatformWarlordTests
{
    /// <summary>Pixels from the platform's left end to the chute out of which the warlord comes.</summary>
    const float CHUTE = PlatformPlan.Chute;

    /// <summary>Pixels from the chute at which a visitor brings the warlord out (SpaceCfg.beltNear is 90).</summary>
    const float NEAR = 60;

    /// <summary>The warlord's place on the deck; NaN once he has jumped off.</summary>
    static float LordX => PlatformWarlord.I.OnDeck(out float x) ? x : float.NaN;

    static void Await(Party party, PlatformWarlord.Mode mode, float seconds) =>
        party.Until(() => PlatformWarlord.I?.Doing == mode, seconds);

    /// <summary>Checks that the warlord has crept up from the right, to about 36 pixels (SpaceCfg.lurkNear).</summary>
    static void AssertBehind(Visitor me) => Assert.InRange(LordX - me.Visit.X, 20, 53);

    /// <summary>Checks that the warlord is at most 300 pixels above the pod and 100 below it.</summary>
    static void AssertFallsBeside(ShuttleDrop drop) =>
        Assert.InRange(PlatformWarlord.I.Object.Position.Y - drop.PodAt.Y, -100, 300);

    /// <summary>The visitor walks past the chute and stays with his back to it.</summary>
    static Visitor Lure(Party party)
    {
        var me = new Visitor(party);
        me.ClimbDown();
        Assert.Null(PlatformWarlord.I);
        me.WalkTo(Visitor.At(CHUTE - 160));
        return me;
    }

    [Fact]
    public void HeCreepsUpShiesAwayAndFollowsThePodToTheGround()
    {
        using var party = new Party("--seed=5", "--peace", "--platform");
        var me = Lure(party);
        party.Seconds(12);
        AssertBehind(me);

        // The visitor turns round to him, and he walks off by 120 pixels (SpaceCfg.lurkAway).
        me.Lean(side: 1, run: false);
        party.Frames(3);
        me.Lean(side: 0);
        party.Seconds(6);
        Assert.True(LordX - me.Visit.X > 140);

        me.BoardPod();
        Await(party, PlatformWarlord.Mode.Wait, 15);
        // His place to the right of the shaft.
        Assert.Equal(me.Visit.Bay.PodX + 56, LordX);
        me.Launch();
        Await(party, Fall, 1.2f);
        party.Until(() => ShuttleDrop.Active, 4);
        party.Seconds(1);
        AssertFallsBeside(ShuttleDrop.I);
        party.Until(() => Warlord.All.Count == 1, 60);
        Assert.True(PlatformWarlord.I == null && Warlord.All[0].RunToPost);
    }

    [Fact]
    public void HeFallsBesideThePodOfASecondPlayerWhosePartnerIsOnTheGround()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Seconds(3);
        party.World.PlatformVisited = true;
        Respawn.Begin(party.World, seat: 1, direct: false);
        var me = new Visitor(party, seat: 1);
        me.Await(PlatformVisit.State.Dome);
        me.Use(Visitor.At(DomeLounge.Cryo.DoorX), PlatformVisit.State.Free);
        me.BoardPod();
        Await(party, PlatformWarlord.Mode.Wait, 60);
        me.Launch();
        party.Until(() => ShuttleDrop.Active, 8);
        party.Seconds(1);
        AssertFallsBeside(ShuttleDrop.Of(seat: 1));
    }

    /// <summary>The pod counts as the first player's, but the warlord has watched the second one, who was up there alone.</summary>
    [Fact]
    public void HeJumpsAfterThePodOfTwoWhomeverHeHasWatched()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Seconds(3);
        party.World.PlatformVisited = true;
        Visitor first = new(party), second = new(party, seat: 1);
        foreach (var who in (Visitor[])[second, first])
        {
            Respawn.Begin(party.World, seat: who == first ? 0 : 1, direct: false);
            who.Await(PlatformVisit.State.Dome);
            who.Use(Visitor.At(DomeLounge.Cryo.DoorX), PlatformVisit.State.Free);
            who.WalkTo(Visitor.At(CHUTE - NEAR));
            party.Until(() => PlatformWarlord.I.Lives(), 5);
        }
        second.BoardPod();
        first.BoardPod();
        first.Launch();
        Await(party, Fall, 1.2f);
    }

    /// <summary>PlatformVisit.Current is the first one's visit, but he sits in the lounge.</summary>
    [Fact]
    public void HeComesOutForASecondPlayerWhoWalksTheDeckAloneAndCreepsUpOnHim()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Seconds(3);
        party.World.PlatformVisited = true;
        Visitor first = new(party), second = new(party, seat: 1);
        for (int seat = 0; seat < Seat.MAX; seat++) Respawn.Begin(party.World, seat, direct: false);
        first.Await(PlatformVisit.State.Dome);
        second.Await(PlatformVisit.State.Dome);
        second.Use(Visitor.At(DomeLounge.Cryo.DoorX), PlatformVisit.State.Free);
        second.WalkTo(Visitor.At(CHUTE - NEAR));
        party.Until(() => PlatformWarlord.I.Lives(), 5);
        second.WalkTo(Visitor.At(CHUTE - 160));
        party.Seconds(12);
        AssertBehind(second);
    }

    [Fact]
    public void HeStandsWhereTheSaveHadHimAndTheBeltSendsNoOther()
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        float x;
        using (var party = new Party("--seed=5", "--peace", "--platform", file))
        {
            Lure(party);
            party.Seconds(5);
            x = LordX;
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party("--peace", file);
        new Visitor(again).ClimbDown();
        Await(again, Stand, 0.1f);
        Assert.Equal(x, LordX, 0.5f);
    }
}
