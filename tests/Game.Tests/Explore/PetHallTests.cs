using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Explore;

public class PetHallTests
{
    static readonly int MINER = PetHall.Index("miner"), AURORA = PetHall.Index("aurora"), DOCTOR = PetHall.Index("doctor");

    internal static void Buy(int i, int seat = 0)
    {
        PetHall.Deliver(PetHall.Keys[i]);
        while (PetHall.CanPay(i)) PetHall.Pay(i, seat);
    }

    /// <summary>Gives the miner to player 1 or 2, who is on foot, and lets it wait in the hangar beside this walker.</summary>
    static void LetMinerWait(Explorer v, int player, WalkerKind beside)
    {
        AstroEscape.ResumeAt(v.World, walkerX: 0, walkerFace: 1, astroX: 300, player - 1, hangar: true);
        v.Party.Frames(2);
        PetHall.Restore(new() { owner = [player], wait = [beside.Id] });
        v.Party.Frames(2);
    }

    [Fact]
    public void ABoughtPetComesIsSavedAndLeavesWithItsPlank()
    {
        using (var v = new Explorer(Explorer.SaveKey))
        {
            // Nobody can pay for a pet that hasn't been brought to the lab yet.
            PetHall.Pay(MINER, seat: 0);
            Assert.Equal(0, PetHall.Paid(MINER));
            Buy(MINER);
            v.Party.Frames(2);
            Assert.IsType<PetMiner>(PetHall.Live(MINER));

            // The miner costs two planks. One that is on its way out of the pedestal is saved as if it still lay there.
            PetHall.Refund(MINER);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            Assert.Equal((2, 0), (PetHall.Paid(MINER), PetHall.Live(MINER).Seat));
            PetHall.Refund(MINER);
            PetHall.Unrefund(MINER);
            Assert.Equal((2, 0), (PetHall.Paid(MINER), PetHall.Owner(MINER)));
            PetHall.Refund(MINER);
            PetHall.Taken(MINER);
            v.Party.Frames(3);
            Assert.Equal((1, -1, null), (PetHall.Paid(MINER), PetHall.Owner(MINER), PetHall.Live(MINER)));
        }
    }

    [Fact]
    public void APetIsWithItsOwnerInTheRoomInWhichHeWasSaved()
    {
        using (var v = new Explorer(Explorer.SaveKey, "--secret"))
        {
            Buy(MINER);
            v.PassDoor(Scenes.First<SecretCabin>().Guests);
            v.Party.Until(static () => PetHall.Live(MINER).InRoom, 20);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey)) Assert.True(Secrets.HeroInside && PetHall.Live(MINER).InRoom);
    }

    [Fact]
    public void PayingTheLastPlankForAPetIsAnAchievement()
    {
        using var window = new WindowParty(["--seed=5", "--saving", "--peace"]);
        PetHall.Deliver("miner");
        PetHall.Pay(MINER, seat: 0);
        Assert.False(Achievements.Has("first_pet"));
        PetHall.Pay(MINER, seat: 0);
        Assert.True(Achievements.Has("first_pet"));
    }

    [Fact]
    public void ASwapMovesWhatTheOtherPetLacksAndNoMoreThanThereIs()
    {
        using var v = new Explorer();
        (Pet.Cfg.priceAurora, Pet.Cfg.priceDoctor) = (5, 4);
        Buy(AURORA);
        PetHall.Deliver("doctor");
        PetHall.Pay(DOCTOR, seat: 0);
        // The doctor lacks three planks. Three more are to leave the aurora for the bank, but it has only two.
        Assert.Equal(3, PetHall.Swap(AURORA, DOCTOR, seat: 0, extra: 3));
        Assert.Equal((0, 4, DOCTOR), (PetHall.Paid(AURORA), PetHall.Paid(DOCTOR), PetHall.OwnedBy(seat: 0, except: -1)));
    }

    [Fact]
    public void APartyFindsEnoughPlanksForAnyPetAndForTheAchievement()
    {
        HashSet<string> chests = [];
        foreach (var biome in Biomes.All)
            using (new Party("--seed=5", "--biome=" + biome.Key))
                chests.UnionWith(MemoryChest.All.Where(chest => !chest.Free).Select(chest => chest.SaveKey));
        Assert.Equal(chests.Count, Achievements.KindOf("all_planks").Goal);
        Assert.All(PetKind.All, kind => Assert.InRange(PetHall.Price(PetHall.Index(kind.Key)), 1, chests.Count));
    }

    /// <summary>
    /// The aurora was dearer once, and the three planks on its pedestal are its whole price now. If nobody owns it (0), one goes to
    /// the bank, so that a buyer can pay the last. An owner's pet stays his.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 1)]
    [InlineData(1, 3, 0)]
    public void APetThatHasBecomeCheaperCanBeBought(int owner, int paid, int banked)
    {
        using var v = new Explorer();
        v.World.PlankBank = 0;
        PetHall.Restore(new()
        {
            home = [.. PetHall.Keys.Select(key => key == "aurora")], paid = [.. PetHall.Keys.Select(key => key == "aurora" ? 3 : 0)],
            owner = [.. PetHall.Keys.Select(key => key == "aurora" ? owner : 0)],
        });
        Assert.Equal((paid, banked, owner == 0), (PetHall.Paid(AURORA), v.World.PlankBank, PetHall.CanPay(AURORA)));
    }

    [Fact]
    public void AReleasedPetJumpsDownTowardItsOwner()
    {
        using var v = new Explorer("--hangar");
        var room = v.World.Hq.Hangar.Guests;
        v.PassDoor(room);
        Buy(MINER);
        PetHall.Release(MINER, room, new(v.Hero.X + 100, 30), face: 1);
        var pet = PetHall.Live(MINER);
        v.Party.Until(() => pet.State != Pet.Mode.Descend, 1);

        // It has jumped 34 pixels towards him.
        Assert.Equal((66, 0), (MathF.Round(pet.Stand.X - v.Hero.X), MathF.Round(pet.Stand.Y)));
    }

    [Fact]
    public void AfterAFlightPetsWaitInTheHangarUntilTheirOwnerSitsInHisWalker()
    {
        using var v = new Explorer();
        int[] pets = [.. PetKind.All.Select(kind => PetHall.Index(kind.Key))];
        foreach (int i in pets) Buy(i);
        var journey = new Space.Journey(v.Party);
        journey.Ascend();
        journey.To("desert");
        v.Party.Seconds(12);
        var hangar = v.World.Hq.Hangar;
        float bay = hangar.SlotX(WalkerKind.Legs);
        Assert.All(pets, i => Assert.Equal((true, false), (PetHall.Live(i).InRoom, PetHall.Live(i).Shown)));
        // They stroll up to 58 pixels to either side of his walker.
        Assert.All(pets, i => Assert.InRange(Math.Abs(PetHall.Live(i).X - bay), 0, 62));

        v.PassDoor(hangar.Guests);
        Assert.All(pets, i => Assert.True(PetHall.Live(i).Shown && PetHall.WaitAt(i, out _, out _)));
        v.Stand(bay);
        v.Press(GameInput.Command.Up);
        v.Party.Until(() => !Astronaut.Active, 15);
        v.Party.Seconds(3);
        v.PassDoor(hangar.Guests);
        v.Party.Until(() => pets.All(i => !PetHall.Live(i).InRoom), 15);
    }

    /// <summary>The walker of the third biome stands so near to the wall that a stroll may lead beyond it.</summary>
    [Fact]
    public void APetThatWaitsAtAnOuterBayNeverRunsAgainstTheWall()
    {
        using var v = new Explorer();
        foreach (string biome in (string[])["desert", "winter"])
            v.World.atlas.Add(new() { key = biome, visit = v.World.VisitCount + 1 });
        LetMinerWait(v, player: 1, WalkerKind.Tracks);
        var pet = PetHall.Live(MINER);
        for (int stroll = 0; stroll < 12; stroll++)
        {
            v.Party.Until(() => pet.State == Pet.Mode.Follow, 30);
            v.Party.Until(() => pet.State != Pet.Mode.Follow, 8);
        }
        Assert.True(pet.InRoom);
    }

    /// <summary>Without a window a flight loses the second player. The launch key brings him in again, in a walker.</summary>
    [Fact]
    public void AFriendWhoJoinsAfterAFlightHasHisPetWithHim()
    {
        using var v = new Explorer("--coop");
        Buy(MINER);
        Buy(DOCTOR, seat: 1);
        var journey = new Space.Journey(v.Party);
        journey.Ascend();
        journey.To("desert");
        v.Party.Until(() => PetHall.Live(DOCTOR) is { InRoom: false }, 20);
        Assert.True(PetHall.Live(MINER).InRoom);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void APetWaitsForAnOwnerWhoHasLostHisLife(int seat)
    {
        using var v = new Explorer("--coop");
        v.Party.Seconds(6);
        Buy(MINER, seat);
        v.Party.Frames(2);
        var (pet, hero) = (PetHall.Live(MINER), Seat.All[seat].Hero);
        hero.DebugHit();
        v.Party.Until(() => hero.Status == Protagonist.Life.Crawling, 8);
        hero.DebugHit();
        v.Party.Until(() => Respawn.Reviving(seat), 8);
        v.Party.Until(() => !Respawn.Reviving(seat), 60);
        v.Party.Until(() => Math.Abs(v.World.PlayerOf(seat).X - pet.X) < Pet.Cfg.followGap, 30);
        Assert.Same(pet, PetHall.Live(MINER));
    }

    /// <summary>The loaded party has him in his walker, so he won't come to the hangar for it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void APetInTheHangarComesToAnOwnerWhoWasSavedInHisPod(int seat)
    {
        using (var v = new Explorer(Explorer.SaveKey, "--coop"))
        {
            v.Party.Seconds(6);
            v.World.atlas.Add(new() { key = "desert", visit = v.World.VisitCount + 1 });
            LetMinerWait(v, player: seat + 1, WalkerKind.Legs);
            Respawn.Begin(v.World, seat, direct: true);
            v.Party.Until(() => ShuttleDrop.Of(seat) != null, 30);
            Assert.True(PetHall.Live(MINER).InRoom && v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey, "--coop"))
            v.Party.Until(() => PetHall.Live(MINER) is { InRoom: false }, 5);
    }

    [Fact]
    public void APetInTheHangarWaitsForAnOwnerWhoHasLostHisLife()
    {
        using var v = new Explorer("--coop");
        v.Party.Seconds(6);
        v.World.atlas.Add(new() { key = "desert", visit = v.World.VisitCount + 1 });
        LetMinerWait(v, player: 2, WalkerKind.Legs);
        var pet = PetHall.Live(MINER);
        Assert.True(pet.InRoom);
        Respawn.Begin(v.World, seat: 1, direct: false);
        v.Party.Until(() =>
        {
            Assert.Same(pet, PetHall.Live(MINER));
            return !Respawn.Reviving(1);
        }, 60);
    }

    /// <summary>When its owner leaves, it follows his walker home first.</summary>
    [Fact]
    public void APetFadesInOnceItIsBoughtAndOutOnceItsOwnerHasLeft()
    {
        using var v = new Explorer("--coop");
        v.Party.Seconds(6);
        Buy(DOCTOR, seat: 1);
        v.Party.Frames(2);
        Assert.InRange(PetHall.Live(DOCTOR).Spr.Color.A, 0, 0.1f);
        v.Party.Seconds(1);
        v.World.LeaveSecond();
        float seen = PetHall.Live(DOCTOR).Spr.Color.A;
        Assert.Equal(1, seen);
        v.Party.Until(() =>
        {
            if (PetHall.Live(DOCTOR) is not { } pet) return true;
            seen = pet.Spr.Color.A;
            return false;
        }, 30);
        Assert.InRange(seen, 0, 0.1f);
    }

    [Fact]
    public void WithoutAHangarNobodyWaits()
    {
        using var v = new Explorer();
        LetMinerWait(v, player: 1, WalkerKind.Legs);
        Assert.True(PetHall.Live(MINER).Shown);
    }
}
