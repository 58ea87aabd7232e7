using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Space;

public class OutpostTests
{
    /// <summary>Seconds within which an outpost must be built.</summary>
    const float LONGEST_BUILD = 120;

    /// <summary>Number of pieces that drones fetch for an outpost from the depot's pile, which a crane fills up again.</summary>
    const int PIECES = 21;

    static Outpost Post => Outpost.All[0];
    static OutpostDepot Depot => OutpostDepot.All[0];
    static OutpostBuild Site => Scenes.Find("OutpostBuild")?.Get<OutpostBuild>();
    static int InPile => DepotPile.All.Count(piece => Depot.Has(piece.Frame));
    static string SaveFile => Path.Combine(Folders.Persistent, "party.json");

    /// <summary>Whether the sound of an outpost is heard. It is there from the cave's fall on.</summary>
    static bool Hums
    {
        get
        {
            List<Sfx.Heard> heard = [];
            Sfx.Playing(heard);
            return heard.Exists(sound => sound.Id == "bg_outpost");
        }
    }

    static int Told(Party party, string words) => party.Said.Count(line => line.StartsWith("Аванпост") && line.Contains(words));

    /// <summary>All that a finished outpost shows, and nothing of its building.</summary>
    static void AssertStands(Outpost post)
    {
        Assert.True(post.Built && post.Spr.Enabled && post.Receiver.Spr.Enabled && post.Receiver.CanAccept());
        var pictures = post.Object.GetAll<SpriteRenderer>();
        Assert.Equal(8, pictures.Count(layer => layer.Enabled && layer.Object.Name.StartsWith("outpost_")));
        Assert.DoesNotContain(pictures, layer => layer.Object.Name == "print");
    }

    /// <summary>
    /// The clock may go back while the hero is in space. A ruin that kept the later hour of its fall would then wait for its
    /// beacon for up to a sol more.
    /// </summary>
    [Fact]
    public void ARuinIsSavedWithTheEarlierHourWhenTheClockHasGoneBack()
    {
        using var party = new Party("--seed=5", "--peace");
        var w = party.World;
        w.CycleT = World.DayLength / 2;
        w.Caves[0].Damage(Cave.MaxHp, side: 1, who: null);
        party.Until(() => Outpost.All.Count > 0, 20);
        w.CycleT = 0;
        party.Seconds(1);
        float earlier = w.SolNow;
        w.CycleT = World.DayLength / 2;
        party.Frames(2);
        Assert.Equal(earlier, Post.Capture().pendingSol, 0.01f);
    }

    [Fact]
    public void ACaveFallsDronesBuildOnItAndAPlayerPaysThePortalOpen()
    {
        using var drive = new Drive("--peace");
        var (party, w) = (drive.Party, drive.Party.World);
        GameConfig.I.outpost.beaconSols = 0.02f;
        var cave = w.Caves.MinBy(c => Math.Abs(c.X));
        cave.Damage(Cave.MaxHp, side: 1, who: null);
        party.Until(() => Outpost.All.Count > 0, 20);

        // The beacon is due by now, but falls only once a player is near.
        party.Until(() => w.SolNow > Post.PendingSol + GameConfig.I.outpost.beaconSols + 0.01f, 30);
        Assert.Equal(OutpostBuild.Phase.Wait, Site.Doing);
        Assert.False(Post.Spr.Enabled || Post.Receiver.CanAccept());

        drive.Hero.X = Post.Receiver.X - 20;
        party.Until(() => InPile == 0, 60);
        Assert.Equal((0, true), (Told(party, "поставлено"), Hums));
        party.Until(() => Post.Built, LONGEST_BUILD);
        party.Frames();

        // The drones weld five of the camp's eight pictures row by row; the other three are pieces, like the portal's parts.
        Assert.Equal((PIECES, 5, 1), (Told(party, "поставлено"), Told(party, "готов на"), Told(party, "портал собран")));
        Assert.Equal((null, PIECES), (Site, InPile));
        AssertStands(Post);

        // The beam might drink from a cocoon at the cave instead of paying.
        w.Cocoons.ForEach(cocoon => cocoon.Drain(99));
        drive.Hero.Energy = 5;
        drive.For(4, beam: true);
        Assert.Equal(2, drive.Hero.Energy, 0.02f);
        Assert.Equal(Outpost.State.Waking, Post.Now);
        party.Until(() => Post.Now == Outpost.State.Open, 8);
        Assert.True(Post.Object.Find("field").Get<SpriteRenderer>().Enabled);
        Assert.Equal(0, Post.Receiver.Charge(1));

        Post.Sleep();
        party.Seconds(2);
        Assert.False(Post.Object.Find("field").Get<SpriteRenderer>().Enabled);
        Assert.Equal(3, Post.Receiver.Owed);
    }

    [Theory]
    [InlineData(OutpostBuild.Phase.Wait, PIECES)]
    [InlineData(OutpostBuild.Phase.Beacon, PIECES)]
    [InlineData(OutpostBuild.Phase.Build, 10)]
    [InlineData(OutpostBuild.Phase.Leave, PIECES)]
    public void APartySavedDuringTheBuildComesToTheSameEnd(OutpostBuild.Phase phase, int leftInPile)
    {
        float x;
        using (var party = new Party("--seed=5", "--peace", "--outpost=build", "--save=" + SaveFile))
        {
            if (phase != OutpostBuild.Phase.Wait) party.Until(() => Site.Doing == phase && InPile <= leftInPile, LONGEST_BUILD);
            x = Post.X;
            SaveGame.Write(party.World.Capture(), SaveFile);
        }
        using (var party = new Party("--peace", "--save=" + SaveFile))
        {
            // Once the beacon is on its way down, a load brings the finished outpost.
            Assert.Equal(phase != OutpostBuild.Phase.Wait, Assert.Single(Outpost.All).Built);
            (GameConfig.I.outpost.beaconSols, party.World.hero.X) = (0, x);
            party.Until(() => Post.Built && InPile == PIECES, LONGEST_BUILD);
            party.Frames();
            Assert.Equal(x, Post.X);
            AssertStands(Post);
        }
    }

    /// <summary>Opening the portal costs three grams.</summary>
    [Theory]
    [InlineData(1.5f, 0, Outpost.State.Sleep, 1.5f)]
    [InlineData(5, 3, Outpost.State.Waking, 0)]
    [InlineData(5, 9, Outpost.State.Open, 0)]
    public void WhatWasPaidIsNotLostInASave(float paid, float seconds, Outpost.State state, float owed)
    {
        using (var party = new Party("--seed=5", "--peace", "--outpost=left", "--save=" + SaveFile))
        {
            Assert.Equal(Math.Min(paid, 3), Post.Receiver.Charge(paid));
            party.Seconds(seconds);
            SaveGame.Write(party.World.Capture(), SaveFile);
        }
        using (new Party("--peace", "--save=" + SaveFile))
            Assert.Equal((-1, state, owed), (Post.Side, Post.Now, Post.Receiver.Owed));
    }

    [Theory]
    [InlineData(PIECES)]
    [InlineData(10)]
    public void TheBuildIsFinishedWhenItsDepotVanishes(int leftInPile)
    {
        using var party = new Party("--seed=5", "--peace", "--outpost=build");
        party.Until(() => Site.Doing == OutpostBuild.Phase.Build && InPile <= leftInPile, 60);
        Depot.Object.Discard();
        party.Until(() => Post.Built, LONGEST_BUILD);
        party.Frames();
        Assert.Equal(PIECES, Told(party, "поставлено"));
        AssertStands(Post);
    }

    [Fact]
    public void TheSlowestDronesFinishTheirOutpost()
    {
        using var party = new Party("--seed=5", "--peace", "--outpost=build");
        (GameConfig.I.outpost.droneSpeed, Time.ForcedDelta) = (0, 0.1f);
        party.Until(() => Post.Built, LONGEST_BUILD);
    }

    [Fact]
    public void TheFastestDronesHitTheirMarkAtTenFramesASecond()
    {
        using var party = new Party("--seed=5", "--peace", "--outpost=build");
        (GameConfig.I.outpost.droneSpeed, GameConfig.I.outpost.droneAccel, Time.ForcedDelta) = (1500, 3000, 0.1f);
        party.Until(() => Post.Built, LONGEST_BUILD / 6);
    }

    /// <summary>Robots and titans break in the fight for a cave. Under the mast no beam could choose them.</summary>
    [Fact]
    public void NothingBrokenLiesHiddenUnderTheNewReceiversMast()
    {
        using var party = new Party("--seed=5", "--peace");
        var (w, cave) = (party.World, party.World.Caves[0]);
        var wreck = w.LayWreck(cave.X + Outpost.RECEIVER_DX - 4, Robot.Role.Builder);
        var part = TitanWreckPart.Spawn(w, "torso", wreck.X);
        var receiver = w.MakeOutpost(cave.X, Maths.Side(cave.X), built: true).Receiver;
        Assert.True(Math.Abs(World.MastTop(part).X - World.MastTop(receiver).X) > 5);
        w.hero.X = wreck.X - 60;
        // The hero walks past the wreck, 2 pixels in each frame, until the beam can choose it.
        party.Until(() => w.BeamCandidate == wreck || (w.hero.X += 2) > wreck.X + 60, 5);
        Assert.Equal(wreck, w.BeamCandidate);
    }

    /// <summary>
    /// The second outpost is ordered while the first one's beacon falls, or when the first one's drones are already out.
    /// </summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(6)]
    public void TwoSitesShareOneDepot(float secondsApart)
    {
        using var party = new Party("--seed=5", "--peace", "--outpost=build");
        party.Seconds(secondsApart);
        party.World.OutpostOnCave(party.World.Caves.Find(cave => cave.X < 0), anyVisit: true);
        party.Until(() => Outpost.All.TrueForAll(post => post.Built), 2 * LONGEST_BUILD);
        Assert.Equal(2 * PIECES, Told(party, "поставлено"));
    }
}
