using Game.Tests.Drawn;
using Game.Tests.Save;
using Tarnwel;

namespace Game.Tests.Ui;

public sealed class SlotPageTests
{
    /// <summary>Seconds of a hold that wipes a slot. The menu asks for three.</summary>
    const float WIPES = 3.2f;

    static string In(string name) => Path.Combine(Folders.Persistent, name);

    /// <summary>The save page, with an old party in the second slot. The first is in play unless a test chose another.</summary>
    static MenuDesk Open()
    {
        Directory.CreateDirectory(In("save2"));
        File.WriteAllText(In("save2/old.json"), """{"version":5,"world":{"day" : 12}}""");
        File.WriteAllText(In("save2/continue.txt"), "old");
        var desk = new MenuDesk("--save=" + In("now.json"));
        desk.Open();
        desk.Press(Key.Down, Key.Enter);
        return desk;
    }

    [Fact]
    public void OnlyALongHoldWipesASlot()
    {
        using var desk = Open();
        Assert.Equal("12", MenuDesk.Part("saves").Children[1].Find("sol").Get<Label>().Text);
        // To the second card, and down to the row that wipes it.
        desk.Press(Key.Right, Key.Down);
        desk.Hold(Key.Enter, 2.5f);
        desk.Party.Seconds(1);
        Assert.Equal("old", SaveGame.SlotParty(2));
        desk.Hold(Key.Enter, WIPES);
        Assert.Equal("", SaveGame.SlotParty(2));

        // While the wiped card empties, Escape is refused.
        desk.Press(Key.Escape);
        Assert.True(ReleaseMenu.IsOpen);
        desk.Party.Seconds(1);
        desk.Press(Key.Escape);
        Assert.False(ReleaseMenu.IsOpen);
    }

    [Fact]
    public void TheSoundOfAHoldEndsWithTheMenu()
    {
        using var desk = Open();
        desk.Press(Key.Right, Key.Down, Key.Enter); // Even a tap sounds for a moment.
        Assert.NotEmpty(Audio.SoundStage.Heard("menu_wipe"));
        desk.Press(Key.Escape);
        desk.Party.Frames(10);
        Assert.Empty(Audio.SoundStage.Heard("menu_wipe"));
    }

    [Fact]
    public void ASecondPressPlays()
    {
        using var desk = Open();
        desk.Press(Key.Enter);
        Assert.True(ReleaseMenu.IsOpen);
        desk.Press(Key.Enter);
        Assert.False(ReleaseMenu.IsOpen);

        var world = desk.Party.World;
        desk.Press(Key.Escape, Key.Enter, Key.Right, Key.Enter, Key.Enter);
        desk.Party.Seconds(1.5f);
        Assert.Equal(2, SaveGame.Slot);
        Assert.NotSame(world, desk.Party.World);
        Assert.False(ReleaseMenu.IsOpen);
    }

    /// <summary>A party that was never saved moves along into an empty slot; a lost one must not.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void WhoHasLostBeginsAnewInWhicheverSlotHePlays(int slot)
    {
        using var desk = Open();
        var world = desk.Party.World;
        world.CoreStolen();
        for (int i = 1; i < slot; i++) desk.Press(Key.Right);
        desk.Press(Key.Enter, Key.Enter);
        desk.Party.Seconds(1.5f);
        Assert.Equal((slot, false), (SaveGame.Slot, desk.Party.World.GameOver));
        Assert.NotSame(world, desk.Party.World);
    }

    [Fact]
    public void TheSlotInPlayBeginsAnewWhenItIsWiped()
    {
        SaveGame.Slot = 2;
        using var desk = Open();
        var world = desk.Party.World;
        desk.Press(Key.Down);
        desk.Hold(Key.Enter, WIPES);
        desk.Party.Seconds(2);
        Assert.Equal((false, 2), (ReleaseMenu.IsOpen, SaveGame.Slot));
        Assert.NotSame(world, desk.Party.World);
    }

    /// <summary>
    /// The world stands still behind the loading screen, since creatures may be beside the hero. After a change of the slot that
    /// screen stays for some seconds more, with a disk for the old party that was saved and one for the new party that is read.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALoadedPartyWaitsUntilItIsSeen(bool otherSlot)
    {
        using var window = new WindowParty(["--seed=5", "--saving"]);
        Assert.True(window.World.WriteSave());
        SaveGame.LoadOnce = true;
        LoadScreen.SlotSwitch = LoadScreen.SlotSaved = otherSlot;
        Scenes.Reload();
        window.Party.Frames();
        window.TakeOverDrawing();
        window.Party.Until(static () => !BootLoop.Running, 60);
        window.TakeOverDrawing();
        window.Party.Until(() => !window.World.LoadVisible, 10);
        Assert.InRange(WorldTime.Now, 0, 0.1f);
        window.Party.Seconds(1);
        Assert.InRange(WorldTime.Now, 1, 1.2f);
    }

    /// <summary>Whoever closes the window saves his party, but not one that he has just wiped.</summary>
    [Fact]
    public void AWipedPartyStaysWipedWhenTheWindowIsClosed()
    {
        SaveGame.Slot = 2;
        using var desk = Open();
        desk.Press(Key.Down);
        desk.Hold(Key.Enter, WIPES);
        App.Close();
        Assert.Equal((true, false), (App.Ending, File.Exists(In("now.json"))));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(30)]    // The icons shrink.
    [InlineData(62)]    // They keep their size, but move closer together.
    [InlineData(85)]    // Both size and distance are full.
    [InlineData(106)]
    public void ACardsAchievementsFitIntoTheWidthThatIsLeft(float width)
    {
        var (step, size) = ReleaseMenu.AchFit(width);
        // An icon is at least a pixel wide.
        Assert.InRange(step * (ReleaseMenu.ACH_N - 1) + size, 0, Math.Max(width, ReleaseMenu.ACH_N));
    }
}
