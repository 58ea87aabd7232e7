using Tarnwel;

namespace Game.Tests.Fx;

public sealed class InviteLightsTests
{
    /// <summary>Asks for lights in its frames, as a machine does that invites a pilot.</summary>
    sealed class Inviter : Component
    {
        public bool Invites = true;

        /// <summary>Pixels that it moves in each frame.</summary>
        public float Pace;

        protected override void OnFrame()
        {
            Object.Position += new Vector2(Pace, 0);
            if (Invites) InviteLights.Draw(this, Object.Position, [[new(0, 0), new(0, 10)]], flip: false, ORDER);
        }
    }

    const int ORDER = 7777;

    static int Points() => Scenes.All<SpriteRenderer>().Count(r => r.Order == ORDER && r.Sprite == Painter.I.RectSprite);

    /// <summary>The strip has six points. The first light has lit four after 0.45 s, and all of them after 0.3 s more.</summary>
    [Theory]
    //          pace  invites quench hidden  points after 0.3 s, and after 5 more
    [InlineData(0,    true,   false, false,  6,      6)]
    [InlineData(0,    false,  false, false,  6,      0)]    // the last light runs to its end and cools
    [InlineData(0.1f, true,   false, false,  0,      0)]
    [InlineData(0.1f, false,  false, false,  0,      0)]
    [InlineData(0,    false,  true,  false,  0,      0)]
    [InlineData(0,    false,  false, true,   0,      0)]    // as a walker in the hangar, when the player has gone out
    public void LightsRunOnAThingThatStandsAndInvites(float pace, bool invites, bool quench, bool hidden, int soon, int later)
    {
        using var party = new Party("--seed=5");
        var thing = new SceneObject("inviter", party.World.Object) { Position = new(0, 100) }.Add<Inviter>();
        party.Seconds(0.45f);
        Assert.Equal(4, Points());
        (thing.Pace, thing.Invites) = (pace, invites);
        if (quench) InviteLights.Quench(thing, fade: 0.2f);
        thing.Object.Active = !hidden;
        party.Seconds(0.3f);
        Assert.Equal(soon, Points());
        party.Seconds(5);
        Assert.Equal(later, Points());
    }
}
