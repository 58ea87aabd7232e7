using Tarnwel;

namespace Game.Tests.Fx;

public class PauseTests
{
    /// <summary>
    /// Particles don't age in a pause. Whatever throws new ones in each of its frames takes the place of all others, and fills the
    /// picture with its own when the game goes on.
    /// </summary>
    [Theory]
    [InlineData("--outpost=buildleft")]               // Builders weld.
    [InlineData("--biome=desert --night --peace")]    // The caravan's camels fade in.
    public void NothingIsThrownUpInAPause(string keys)
    {
        using var party = new Party(["--seed=5", .. keys.Split(' ')]);
        for (int i = 0; i < 20; i++)
        {
            party.Seconds(1);
            int before = Shapes;
            Halt.Paused = true;
            party.Seconds(5);
            Halt.Paused = false;
            party.Frames(4);
            Assert.InRange(Shapes, 0, before + 100);
        }
    }

    static int Shapes => Painter.I.Drawn + Painter.I.Culled;
}
