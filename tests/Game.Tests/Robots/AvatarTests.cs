using Tarnwel;

namespace Game.Tests.Robots;

public class AvatarTests
{
    /// <summary>
    /// The frame of an icon is how far it is zoomed and shifted in its box. A line holds a key, the zoom and the shift in shares
    /// of the box. What isn't a number counts as 0, and the zoom is at least 0.05. A line with another key or with too many parts
    /// changes nothing.
    /// </summary>
    [Theory]
    [InlineData("hero;2;0.1;-0.25", 2, 0.1f, -0.25f)]
    [InlineData("hero;big;NaN;1e-1", 0.05f, 0, 0.1f)]
    [InlineData("hero;2;0;0;", 1, 0, 0)]
    [InlineData("heron;2;0;0", 1, 0, 0)]
    public void AFrameThatIsSavedZoomsAndShiftsTheIconAtOnce(string line, float scale, float x, float y)
    {
        using var party = new Party();
        var slot = new UiObject("slot", Canvas.Make("test", 0).Object);
        slot.Stretch();
        var sprite = RobotAvatar.WalkerSprite("legs");
        RobotAvatar.Icon("hero", sprite)(slot, CheatIcons.ACCENT);
        party.Frames(2);
        GameConfig.I.game.robotAvatars = [line];
        party.Frames(2);
        var picture = (UiObject)slot.Find("avatar").Find("picture");
        float box = Math.Min(slot.Rect.W, slot.Rect.H);
        Assert.Equal(scale * box, picture.Scale.X * Math.Max(sprite.Rect.W, sprite.Rect.H), 0.01f);
        Assert.Equal(new(x * box, y * box), picture.Place);
    }

    [Fact]
    public void TheEditorChangesNothingUntilItSavesAndThenOnlyWhatWasTuned()
    {
        using var party = new Party();
        var box = new UiObject("box", Canvas.Make("test", 0).Object);
        bool saved = false;
        RobotAvatar.Editor(box, () => saved = true);
        // This walker has no picture, so nothing of it can be tuned.
        Assert.Null(box.Find("Ховер").Get<CreatureAvatar.Tile>());
        var tile = box.Find("Паук").Get<CreatureAvatar.Tile>();
        // A tile is 64 pixels wide, and 8 is the greatest zoom.
        tile.OnDrag(new() { Delta = new(16, -32) });
        for (int i = 0; i < 30; i++) tile.OnScroll(new() { Wheel = new(0, 1) });
        Assert.Empty(GameConfig.I.game.robotAvatars);

        box.GetAll<Button>().Single().OnClick(new());
        Assert.True(saved);
        Assert.Equal(["walker:spider;8;0.25;-0.5"], GameConfig.I.game.robotAvatars);
        Assert.Equal(GameConfig.I.game.robotAvatars, GameConfig.LoadFile().values.game.robotAvatars);
    }
}
