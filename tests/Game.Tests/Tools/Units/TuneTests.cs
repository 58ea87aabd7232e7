using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Tools.Units;

public class TuneTests
{
    const string BAR = "titan_boost_bar", BACK = "полоса: зад", FRONT = "полоса: перед";

    /// <summary>The point as the game's code has it: x, y and its angle in degrees.</summary>
    static readonly Vector3 AT = new(-55, 114, 3);

    static Vector3 Back => Tune.Get(BAR, BACK, AT);

    /// <summary>
    /// The mouse clicks buttons at the right end of the rows below the window's two points: twice that of the second row, which
    /// raises the point by a pixel, and once that of the seventh, which saves. A third point was tuned before, and isn't asked
    /// for in this run.
    /// </summary>
    [Fact]
    public void APointIsMovedByHandAndComesBackInTheNextRun()
    {
        SafeFile.Write(Path.Combine(GameConfig.Folder, "tune", BAR + ".txt"), "носок 1 2 3 1 1");
        using (var party = new WindowParty(["--tune=" + BAR]) { Draws = true })
        {
            var mouse = Devices.AddVirtualMouse("Mouse");
            Assert.Equal(AT, Back);
            Tune.Size(BAR, FRONT, new(0.75f, 1));
            foreach (float y in (float[])[241, 241, 391])
                foreach (bool held in (bool[])[false, true, false])
                {
                    mouse.SetState(new(1180, 720 - y), default, held, right: false);
                    party.Party.Frames();
                }
            Assert.True(Tune.MouseOver && Tune.IsSelected(BACK));
            Assert.Equal(AT + new Vector3(0, 2, 0), Back);

            // The settings have rows where this window lies.
            party.Party.Until(static () => !BootLoop.Running, 60);
            World.I.Menu.Open();
            party.Party.Frames(2);
            Assert.False(Tune.MouseOver);
        }
        using (new Party("--tune=" + BAR))
        {
            Assert.Equal(AT + new Vector3(0, 2, 0), Back);
            Assert.Equal(new(0.75f, 1), Tune.Size(BAR, FRONT, Vector2.One));
            Assert.Equal(AT, Tune.Get("titan_boost", BACK, AT));
            Assert.Equal(new(1, 2, 3), Tune.Get(BAR, "носок", AT));
        }
    }

    [Theory]
    [InlineData("grapple_carry", true)]
    [InlineData("../settings/config", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("", false)]
    public void OnlyAPlainNameOpensTheWindow(string name, bool opens)
    {
        using var party = new Party("--tune=" + name);
        Assert.Equal((opens, opens), (Tune.Active(name), Scenes.First<Tune>() != null));
    }
}
