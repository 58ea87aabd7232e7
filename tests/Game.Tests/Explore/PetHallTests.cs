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

    [Fact]
    public void ABoughtPetComesIsSavedAndLeavesWithItsPlank()
    {
        using (var v = new Visitor(Visitor.SaveKey))
        {
            PetHall.Pay(MINER, 0);
            Assert.Equal(0, PetHall.Paid(MINER));
            Buy(MINER);
            v.Party.Frames(2);
            Assert.IsType<PetMiner>(PetHall.Live(MINER));

            PetHall.Refund(MINER);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Visitor(Visitor.SaveKey))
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
    public void TheLastPlankIsAnAchievement()
    {
        using var window = new WindowParty(["--seed=5", "--saving", "--peace"]);
        PetHall.Deliver("miner");
        PetHall.Pay(MINER, 0);
        Assert.False(Achievements.Has("first_pet"));
        PetHall.Pay(MINER, 0);
        Assert.True(Achievements.Has("first_pet"));
    }

    [Fact]
    public void ASwapMovesWhatTheOtherPetLacksAndNoMoreThanThereIs()
    {
        using var v = new Visitor();
        Buy(AURORA);
        PetHall.Deliver("doctor");
        PetHall.Pay(DOCTOR, 0);
        Assert.Equal(3, PetHall.Swap(AURORA, DOCTOR, 0, extra: 3));
        Assert.Equal((0, 4, DOCTOR), (PetHall.Paid(AURORA), PetHall.Paid(DOCTOR), PetHall.OwnedBy(0, -1)));
    }

    [Fact]
    public void AReleasedPetJumpsDownTowardItsOwner()
    {
        using var v = new Visitor("--hangar");
        var room = v.World.Hq.Hangar.Guests;
        v.Pass(room);
        Buy(MINER);
        PetHall.Release(MINER, room, new(v.Hero.X + 100, 30), 1);
        var pet = PetHall.Live(MINER);
        v.Party.Until(() => pet.State != Pet.Mode.Descend, 1);
        Assert.Equal((66, 0), (MathF.Round(pet.Stand.X - v.Hero.X), MathF.Round(pet.Stand.Y)));
    }

    [Theory]
    [InlineData("--biome=desert", true)]
    [InlineData("--biome=wastes", false)]
    public void AfterAFlightPetsWaitInTheHangarIfThereIsOne(string key, bool wait)
    {
        using var v = new Visitor(key);
        int[] kinds = [.. PetKind.All.Select(kind => PetHall.Index(kind.Key))];
        foreach (int i in kinds) Buy(i);
        var party = new SaveData { pets = PetHall.Capture() };
        PetHall.Depart(v.World, party);
        PetHall.Restore(party.pets);
        v.Party.Seconds(12);
        Assert.All(kinds, i => Assert.Equal((wait, !wait), (PetHall.Live(i).InRoom, PetHall.Live(i).Shown)));
        if (!wait) return;

        var hangar = v.World.Hq.Hangar;
        Assert.All(kinds, i => Assert.InRange(Math.Abs(PetHall.Live(i).X - hangar.SlotX(v.Hero.Kind)), 0, 62));
        v.Pass(hangar.Guests);
        v.Pass(hangar.Guests);
        v.Party.Until(() => kinds.All(i => !PetHall.Live(i).InRoom), 15);
    }
}
