using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Backdrops;

/// <summary>A developer with a mouse and a keyboard at the backdrop designer.</summary>
sealed class ForgeDesk : IDisposable
{
    readonly MenuDesk desk = new("--polygon=backdrops");

    public Party Party => desk.Party;
    public static UiObject Canvas => (UiObject)Scenes.Find("BackdropForgeUi");
    public static ForgeScene Scene => BackdropForge.I.Scene;
    public static List<ForgeData.Item> Saved => ForgeData.Load().SceneOf("wastes").items;

    Camera Eye => Party.World.ViewCamera(0);

    /// <summary>A free place on the screen, above the ground and right of the base.</summary>
    public static readonly Vector2 FREE = new(1080, 480);

    static IEnumerable<Label> Labels => Canvas.GetAll<Label>().Where(l => l.Object.ActiveInTree);
    public static bool Says(string text) => Labels.Any(l => l.Text.Contains(text, StringComparison.Ordinal));

    public void ClickOn(string word)
    {
        desk.ClickOn((UiObject)Labels.Last(l => l.Text == word).Object);
        Party.Frames(2);
    }

    public void Point(Vector2 at, bool down = false, bool right = false) => desk.Point(at, down, right);

    public void RightClick(Vector2 at)
    {
        desk.Point(at);
        desk.RightClick();
    }

    /// <summary>Clicks with the wheel where the mouse is.</summary>
    public void MiddleClick()
    {
        Mouse.Current.SetState(desk.At, middle: true);
        Party.Frames();
        desk.Point(desk.At);
    }

    /// <summary>Opens the menu with a right click on the free place, wherever the mouse was, and chooses a row of it.</summary>
    public void Choose(string row)
    {
        RightClick(FREE);
        ClickOn(row);
    }

    /// <param name="meanwhile">what else is done halfway through the drag</param>
    public void Drag(Vector2 from, Vector2 to, Action meanwhile = null)
    {
        desk.Point(from);
        desk.Point(from, down: true);
        desk.Point((from + to) / 2, down: true);
        meanwhile?.Invoke();
        desk.Point(to, down: true);
        desk.Point(to, down: true);
        desk.Point(to);
        Party.Frames(2);
    }

    /// <summary>Drags so quickly that no frame sees the mouse on its way.</summary>
    public void Flick(Vector2 from, Vector2 to)
    {
        desk.Point(from);
        desk.Point(from, down: true);
        desk.Point(to);
        Party.Frames(2);
    }

    /// <summary>
    /// Turns the wheel in the middle of a drag, and waits until the view stands still. The left button stays down.
    /// </summary>
    public void ZoomOut(int notches)
    {
        for (int i = 0; i < notches; i++) desk.Point(desk.At, down: true, turn: -1);
        desk.Point(desk.At, down: true);
        Party.Seconds(0.5f);
    }

    /// <summary>Where on the screen the gallery shows a sheet.</summary>
    public static Vector2 Tile(string sheet)
    {
        var tile = Canvas.GetAll<ForgeGallery.TileHandle>().Single(t => t.Sheet == sheet).Bg.Box;
        return tile.ToWorld(tile.Rect.Center);
    }

    /// <summary>Gives a sheet a file of the artist's own, a copy of a made picture; returns its path.</summary>
    public static string Paint(string sheet, string like)
    {
        string own = ForgeArt.FilePath(sheet);
        Directory.CreateDirectory(Path.GetDirectoryName(own));
        File.Copy(Path.Combine(ForgeArt.MadeFolder, like + ".png"), own, overwrite: true);
        return own;
    }

    /// <summary>Where on the screen the library shows its only group.</summary>
    public static Vector2 GroupTile()
    {
        var tile = Canvas.GetAll<ForgeGallery.TileHandle>().Single(t => t.Group != null).Bg.Box;
        return tile.ToWorld(tile.Rect.Center);
    }

    /// <summary>Picks the piece at a place of the screen out of its group.</summary>
    public void PickAlone(Vector2 at)
    {
        Scene.SelectNone();
        desk.ClickWith(Key.LeftAlt, at);
    }

    /// <summary>Where a placed piece's middle is on the screen.</summary>
    public Vector2 On(ForgeScene.Obj piece)
    {
        var at = Eye.ToScreen(piece.Bounds.Center);
        return new(at.X, at.Y);
    }

    public float ScreenX(float world) => Eye.ToScreen(new(world, 0)).X;

    public void Press(Key key) => desk.Press(key);
    public void Wheel(UiObject part, float notches) => desk.Wheel(part, notches);
    public void Control(Key key) => desk.Chord(Key.LeftCtrl, key, seconds: 0.02f);
    public void Type(string text)
    {
        Devices.Type(text);
        Party.Frames(2);
    }

    public void Dispose() => desk.Dispose();
}
