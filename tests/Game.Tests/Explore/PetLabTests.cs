using Game.Tests.Space;
using Tarnwel;
using static Tarnwel.LabInsideData;

namespace Game.Tests.Explore;

public class PetLabTests
{
    static readonly int MINER = PetHall.Index("miner"), FLAME = PetHall.Index("flame"), AURORA = PetHall.Index("aurora");

    /// <summary>Pixels from the hall's door to the miner's pedestal, as in Peds.</summary>
    const float MINER_X = -150;

    static SecretLab Lab => World.I.PetLabInside;

    /// <summary>
    /// The hero is in the hall with the four planks that --lab gives him, and all pets are at home. With --coop his partner still
    /// has to come out of the base, which takes some seconds.
    /// </summary>
    static Explorer InTheLab(params string[] keys)
    {
        var v = new Explorer(["--lab", "--pack=5", .. keys]);
        v.PassDoor(Lab.Guests);
        Assert.Equal((true, 4), (Secrets.HeroInside, v.Hero.PackPlanks));
        return v;
    }

    /// <summary>Stands at a till until its mast is out, and presses the beam.</summary>
    static void Use(Explorer v, float x, int times = 1, float thenWait = 4)
    {
        v.Stand(x);
        v.Party.Seconds(1.2f);
        for (int i = 0; i < times; i++) v.Press(GameInput.Command.Action);
        v.Party.Seconds(thenWait);
    }

    /// <summary>Part of the hall has the same x as the base, where a wreck outside would be rebuilt.</summary>
    [Fact]
    public void AWreckThatHidesInTheHallCrawlsAboutInItAndOutAgain()
    {
        using var v = new Explorer("--lab");
        v.Hero.DebugHit();
        v.Party.Until(() => v.Hero.Status == Protagonist.Life.Crawling, 8);
        v.PassDoor(Lab.Guests);
        foreach (int way in new[] { -1, 1 })
        {
            v.Walk(way, 40);
            v.Party.Seconds(1);
            Assert.Equal((true, Protagonist.Life.Crawling), (Lab.Guests.Inside[0], v.Hero.Status));
            Assert.Equal(way < 0 ? Lab.Guests.Lo : Lab.Guests.Hi, v.Hero.X, 60f);
        }
        v.PassDoor(Lab.Guests);
        Assert.False(Lab.Guests.Inside[0]);
    }

    [Fact]
    public void APetIsBoughtComesDownAndGoesBackForAPlank()
    {
        using var v = InTheLab();
        // The miner costs two planks, so the third press pays nothing.
        Use(v, Lab.PedX(MINER) + PayX, times: 3, thenWait: 0.3f);
        Assert.Equal((2, 2, 0, null), (v.Hero.PackPlanks, PetHall.Paid(MINER), PetHall.Owner(MINER), PetHall.Live(MINER)));
        v.Party.Until(() => PetHall.Live(MINER)?.State == Pet.Mode.Descend, 3);
        var pet = PetHall.Live(MINER);
        v.PassDoor(Lab.Guests);
        v.Party.Until(() => !pet.InRoom, 10);

        v.PassDoor(Lab.Guests);
        Use(v, Lab.PedX(MINER) + RefundX, thenWait: 0);
        v.Party.Until(() => pet.State == Pet.Mode.Rise, 15);
        v.Party.Seconds(4);
        Assert.Equal((3, 1, -1, null), (v.Hero.PackPlanks, PetHall.Paid(MINER), PetHall.Owner(MINER), PetHall.Live(MINER)));
        var figure = Assert.Single(Lab.Object.GetAll<SpriteRenderer>(), r =>
            r.Enabled && r.Sprite?.Name.StartsWith("pet_miner") == true);
        Assert.Equal(1, figure.Color.A);
    }

    /// <summary>
    /// The hall reaches below the rocket's tower. On the street above, the hero's partner is hit by a creature, and then rides
    /// up.
    /// </summary>
    [Fact]
    public void WhatHappensOnTheStreetLeavesAHeroInTheHallWhereHeIs()
    {
        using var v = InTheLab("--coop");
        v.Party.Seconds(6);
        var partner = Seat.Second.Hero;
        (partner.X, partner.Energy) = (v.Hero.X - 5, 10);
        Assert.True(partner.HitByEnemy(grams: 1));
        Assert.Equal(0, v.Hero.Vx);

        v.World.RocketBuild.ForceReady();
        v.Stand(RocketDockTests.LiftX - 600, seat: 1);
        v.Stand(RocketDockTests.LiftX);
        v.Party.Seconds(3);
        Assert.DoesNotContain(v.World.RocketBuild.Root.GetAll<SpriteRenderer>(),
            r => r.Enabled && r.Object.Name == "rocket_gangway");
        RocketDockTests.RideUp(v.Party, seat: 1);
        Assert.Equal((0, false, true), (v.Hero.Pos.Y, RocketDock.HeroUp, Lab.Guests.Inside[0]));
    }

    [Fact]
    public void ALoweredLiftOfTheColossusIsNoStepInTheHallBelow()
    {
        using var v = InTheLab("--coop");
        v.Party.Seconds(6);
        var rig = ColossusField.Spawn(v.World, Lab.X + 300, unsaved: true).rig;
        v.Stand(rig.LiftMid);
        v.Stand(rig.LiftMid - 70, seat: 1);
        v.Party.Until(() => rig.SurfaceY(rig.LiftMid) > 0, 10);
        v.Party.Frames(2);
        Assert.Equal((true, 0), (Lab.Guests.Inside[0], v.Hero.Pos.Y));
    }

    /// <summary>
    /// The aurora has cost five planks, and the flame costs three. The other two go to the bank, which holds ten.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0)]
    [InlineData(9, 10, 1)]
    public void ASwapPaysWithTheOldPetAndBanksWhatFits(int bankBefore, int bankAfter, int leftInAurora)
    {
        using var v = InTheLab();
        Pet.Cfg.priceAurora = 5;
        v.World.PlankBank = bankBefore;
        PetHallTests.Buy(AURORA);
        v.Party.Frames(2);
        Use(v, Lab.PedX(FLAME) + PayX, thenWait: 0.5f);
        Assert.Equal((4, 3, leftInAurora, bankAfter),
            (v.Hero.PackPlanks, PetHall.Paid(FLAME), PetHall.Paid(AURORA), v.World.PlankBank));
        Assert.Null(PetHall.Live(FLAME));
        v.Party.Until(() => PetHall.Live(FLAME) != null && PetHall.Live(AURORA) == null, 15);
        v.Party.Seconds(4);
        Assert.Equal(3 + leftInAurora + bankAfter, PlanksShown());
    }

    static int PlanksShown() =>
        Lab.Object.GetAll<SpriteRenderer>().Count(r => r.Enabled && r.Sprite?.Name.StartsWith("chest_plank") == true);

    [Fact]
    public void TheBankTakesTenAndGivesThemBack()
    {
        using var v = InTheLab();
        v.World.PlankBank = 8;
        Use(v, Lab.BankX + BankInX, times: 3);
        Assert.Equal((2, 10, 10), (v.Hero.PackPlanks, v.World.PlankBank, PlanksShown()));
        Use(v, Lab.BankX + BankOutX);
        Assert.Equal((3, 9, 9), (v.Hero.PackPlanks, v.World.PlankBank, PlanksShown()));
    }

    [Fact]
    public void AFullBackpackSendsThePlankBack()
    {
        using var v = InTheLab();
        v.World.PlankBank = 1;
        Use(v, Lab.PedX(MINER) + PayX, times: 2);
        foreach (float till in (float[])[Lab.PedX(MINER) + RefundX, Lab.BankX + BankOutX])
        {
            Use(v, till, thenWait: 0);
            int carried = 0;
            for (int frame = 0; frame < 6 * 60; frame++)
            {
                while (v.Hero.pack.AddPart(MemoryPlank.PLANK_KIND)) { }
                carried = v.Hero.PackPlanks;
                v.Party.Frames();
                Assert.Equal(carried, v.Hero.PackPlanks);
            }
            Assert.Equal((2, 0, 1, 3), (PetHall.Paid(MINER), PetHall.Owner(MINER), v.World.PlankBank, PlanksShown()));
        }
    }

    /// <summary>
    /// The plank that the hero carries already jumps about in his backpack, and is often in the way of a second one.
    /// </summary>
    [Fact]
    public void APlankFromTheBankFindsRoomWhileItsTakerWalksToAndFro()
    {
        const byte BEAM = 1 << (int)GameInput.Command.Action;
        using var v = new Explorer("--lab", "--pack=1");
        v.PassDoor(Lab.Guests);
        for (int i = 0; i < 4; i++)
        {
            v.Hero.TakePlanks();
            v.Hero.GivePlanks(1);
            v.World.PlankBank = 5;
            v.Stand(Lab.BankX + BankOutX);
            v.Party.Seconds(1.2f);
            v.Walk(1, 0.12f);
            GameInput.First.Fed = new() { Axis = 127, Held = BEAM, Pressed = BEAM };
            v.Party.Frames();
            for (int turn = 0; turn < 12; turn++) v.Walk(turn % 2 == 0 ? -1 : 1, 0.27f + 0.01f * i);
            Assert.Equal((2, 4), (v.Hero.PackPlanks, v.World.PlankBank));
        }
    }

    /// <summary>The bank holds nine planks. The hero takes one, for which he has no room, and puts in another meanwhile.</summary>
    [Fact]
    public void APlankThatComesBackStillFitsIntoTheJar()
    {
        using var v = InTheLab();
        v.Hero.TakePlanks();
        v.Hero.TakePackAs(PackShape.Tests[0]);
        v.World.PlankBank = 9;
        // The bank gives on its right and takes on its left. From its middle the beam goes to the nearer till.
        v.Stand(Lab.BankX + 3);
        v.Party.Seconds(1.2f);
        Explorer.FillPack(seat: 0);
        v.Press(GameInput.Command.Action);
        Use(v, Lab.BankX - 3, thenWait: 8);
        Assert.Equal(10, v.World.PlankBank);
        Assert.All(Lab.Object.GetAll<SpriteRenderer>().Where(r => r.Enabled && r.Sprite?.Name.StartsWith("chest_plank") == true),
            plank => Assert.InRange(plank.Object.Position.Y + MemoryPlank.PH, 0, BankMouthY));
    }

    /// <summary>
    /// The miner's pedestal and the bank hold one plank each, the backpack two. A plank that flies in counts there at once; one
    /// that flies out counts in the backpack once that has made room for it, but not before the pedestal has pushed it out.
    /// </summary>
    [Theory]
    [InlineData(MINER_X + PayX,   0.3f, 1, 2, 1)]
    [InlineData(MINER_X + RefundX, 0.1f, 2, 1, 1)]
    [InlineData(MINER_X + RefundX, 1.6f, 3, 0, 1)]
    [InlineData(BankX + BankInX,  0.3f, 1, 1, 2)]
    [InlineData(BankX + BankOutX, 0.3f, 3, 1, 0)]
    public void APlankInTheAirIsSavedOnce(float till, float flown, int carried, int paid, int banked)
    {
        using (var v = new Explorer("--biome=desert", "--pack=5", Explorer.SaveKey))
        {
            PetHall.Deliver("miner");
            PetHall.Pay(MINER, seat: 0);
            v.World.PlankBank = 1;
            v.Hero.GivePlanks(2);
            v.PassDoor(Lab.Guests);
            Use(v, Lab.X + till, thenWait: flown);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            Assert.Equal((carried, paid, banked), (v.Hero.PackPlanks, PetHall.Paid(MINER), v.World.PlankBank));
            Assert.Equal((true, paid + banked), (Secrets.HeroInside, PlanksShown()));
            v.Party.Seconds(1);
            Assert.Equal(paid == PetHall.Price(MINER), PetHall.Live(MINER) != null);
        }
    }

    /// <summary>
    /// One plank of a bought pet is on its way out, and its owner already stands at the other till with two more.
    /// </summary>
    [Fact]
    public void NobodyPaysForAPlankThatMayStillComeBack()
    {
        using (var v = new Explorer("--lab", "--pack=5", Explorer.SaveKey))
        {
            v.PassDoor(Lab.Guests);
            Use(v, Lab.PedX(MINER) + PayX, times: 2);
            Use(v, Lab.PedX(MINER) + RefundX, thenWait: 0);
            Use(v, Lab.PedX(MINER) + PayX, thenWait: 0);
            Assert.Equal(2, v.Hero.PackPlanks);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
            Assert.Equal((2, 2, 0), (v.Hero.PackPlanks, PetHall.Paid(MINER), PetHall.Owner(MINER)));
    }

    /// <summary>The partner stands nearer to the till than the hero who pays.</summary>
    [Fact]
    public void APartnerWithoutPlanksAtTheTillKeepsNobodyFromPaying()
    {
        using var v = InTheLab("--coop");
        v.Party.Seconds(6);
        v.PassDoor(Lab.Guests, seat: 1);
        v.Stand(Lab.PedX(MINER) + PayX, seat: 1);
        Use(v, Lab.PedX(MINER) + PayX + 15, thenWait: 0);
        Assert.Equal((0, 1), (Seat.Second.Hero.PackPlanks, PetHall.Paid(MINER)));
    }

    [Fact]
    public void APartnerWithoutRoomAtTheBankKeepsNobodyFromTakingAPlank()
    {
        using var v = InTheLab("--coop");
        v.World.PlankBank = 1;
        v.Hero.TakePlanks();
        v.Party.Seconds(6);
        v.PassDoor(Lab.Guests, seat: 1);
        Seat.Second.Hero.TakePackAs(PackShape.Tests[0]);
        int full = Explorer.FillPack(seat: 1);
        v.Stand(Lab.BankX + BankOutX, seat: 1);
        Use(v, Lab.BankX + BankOutX + 15);
        Assert.Equal((1, full, 0), (v.Hero.PackPlanks, Seat.Second.Hero.PackPlanks, v.World.PlankBank));
    }

    /// <summary>The partner takes a plank back out of the pedestal, but his backpack has no room for it.</summary>
    [Fact]
    public void WhoeverPaysTheRestGetsThePetWhenAPlankComesBack()
    {
        using var v = InTheLab("--coop");
        Use(v, Lab.PedX(MINER) + PayX);
        v.PassDoor(Lab.Guests, seat: 1);
        v.Stand(Lab.PedX(MINER) + RefundX, seat: 1);
        v.Party.Seconds(1.2f);
        v.Press(GameInput.Command.Action, seat: 1);
        v.Press(GameInput.Command.Action);
        // The plank on its way out is still seen in its place; the new one gets another.
        Assert.Equal((2, 1, 1), (v.Hero.PackPlanks, PetHall.Paid(MINER), PlanksShown()));
        for (int frame = 0; frame < 6 * 60; frame++)
        {
            while (Seat.Second.Hero.pack.AddPart(MemoryPlank.PLANK_KIND)) { }
            v.Party.Frames();
        }
        Assert.Equal((2, 0), (PetHall.Paid(MINER), PetHall.Owner(MINER)));
    }

    [Fact]
    public void PlanksPileUpInTheJarUntilItIsFull()
    {
        var pile = new BankPile();
        // Only ten of them fit: the left column of each, from the jar's middle, and the height at which it stands.
        pile.Rebuild(12);
        Assert.Equal([(-4, 13), (-12, 16), (4, 16), (-4, 33), (-20, 26), (12, 26), (-12, 36), (4, 36), (-20, 46), (12, 46)],
            pile.Bars.Select(bar => (bar.X0, bar.H)));
        Assert.Same(pile.Bars[^1], pile.TopFree());
        pile.Rebuild(8);
        // Two more fit in. While one flies to −20, the next goes to 12; while both fly, there is no room for a third.
        Assert.Equal((12, BankPile.NONE), (pile.NextColumn([-20], scratch: new()), pile.NextColumn([-20, 12], scratch: new())));
    }
}
