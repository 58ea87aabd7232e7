/*
 * Checks where sand whales and saltwings attack from, whom they hit and whether their tails are
 * drawn where the blow lands. A creature is let out near its prey, and the party runs until the
 * first sign of an attack: a shell, a sting picture or lost hit points. Position, picture and
 * damage are then compared with the game's own settings and constants, so the tests follow a
 * change of balance. The last test needs no creature and looks into the sprites' pixels.
 */
using Tarnwel;
using static Game.Tests.Creatures.Dunes;

namespace Game.Tests.Creatures;

// "--at" puts the hero far from what the creatures are to attack.
public class SandFlyerTests
{
    /// <param name="prey">x of the robot that the whale attacks</param>
    /// <param name="from">pixels from the robot to where the whale begins</param>
    [Theory]
    [InlineData(2000, 300)]
    [InlineData(2000, -300)]
    [InlineData(-2000, -100)]   // close by, as when a party is loaded
    [InlineData(-2000, 100)]
    public void AWhaleKeepsItsDistanceAndThrowsFromItsTail(float prey, float from)
    {
        using var party = Open("--at=-300");
        Bait(party.World, prey, hp: 50);
        var whale = LetOut<Sandwhale>(party.World, BeastParts.Sandwhale, prey + from);
        // The first shell marks the moment of the throw, and the checks below read the whale in
        // that same frame.
        party.Until(() => Scenes.First<SandShell>() != null, 10);
        // The whale stays on the side where it began: from = -300 at prey 2000 gives 2000 -
        // sandwhaleRange.
        Assert.Equal(prey + Math.Sign(from) * GameConfig.I.enemies.sandwhaleRange, whale.X, 14f);
        Assert.Equal(from > 0, whale.Spr.FlipX);
        Assert.Equal(Sandwhale.RELEASE_FRAME, whale.Frame);
    }

    [Theory]
    [InlineData("robot")]
    [InlineData("dome")]
    [InlineData("orb")]
    public void ASaltwingStingsTheNearest(string target)
    {
        using var party = Open("--dome=1", "--at=-2500");
        var (w, turret) = (party.World, party.World.TurretOf(side: 1));
        var bait = Bait(w, 2500, hp: 50);
        if (target == "orb") turret.DebugArm();
        GameConfig.I.turret.aimTime = 99;   // it doesn't get to shoot
        // Wear is the damage to the dome's glass.
        Func<float> hp = target switch { "robot" => () => bait.Hp, "dome" => () => -w.Tree.Wear, _ => () => turret.Orb.Hp };
        party.Frames(3);
        // The start is chosen so that the wanted target is the nearest. Wear grows with damage, so
        // its sign is turned above, and a sting lowers hp() in the three cases alike.
        float before = hp(), x = target switch { "robot" => bait.X - 150, "dome" => w.Tree.X + 5, _ => turret.X + 20 };
        LetOut<Saltwing>(w, BeastParts.Saltwing, x);
        // Stops at the first loss, so that the damage of one sting is measured.
        party.Until(() => hp() < before, 10);
        Assert.Equal(before - GameConfig.I.enemies.saltwingDamage, hp(), 0.01f);
    }

    [Fact]
    public void AStingMissesWhoHasMovedAway()
    {
        using var party = Open("--at=-300");
        var bait = Bait(party.World, 2000, hp: 50);
        var saltwing = LetOut<Saltwing>(party.World, BeastParts.Saltwing, 2150);
        // The bait moves once the sting's pictures have begun, when the blow is already under way.
        party.Until(() => Tex.Frames("saltwing_sting_down").Contains(saltwing.Spr.Sprite), 10);
        bait.X -= 30;
        party.Seconds(1);
        Assert.Equal(50, bait.Hp);
        // The next sting hits, so the saltwing has not just given up its prey.
        party.Until(() => bait.Hp < 50, 5);
    }

    [Fact]
    public void TheTailsArePaintedWhereTheyStrike()
    {
        using var party = Open();
        var body = new Vector2(0, Saltwing.BODY);
        foreach (var (sheet, frame, tip) in new[]
        {
            ("saltwing_sting_down", Saltwing.HIT_FRAME, body + Saltwing.TIP_DOWN),
            ("saltwing_sting_fwd",  Saltwing.HIT_FRAME, body + Saltwing.TIP_FWD),
            ("sandwhale_throw",     Sandwhale.RELEASE_FRAME, Sandwhale.TIP),
        })
        {
            var sprite = Tex.Frames(sheet)[frame];
            // Tips are offsets from the creature's origin, where the sprite has its pivot. Adding
            // the pivot turns them into pixels of the sprite. The saltwing's tips are measured
            // from its body, hence the added BODY.
            var at = sprite.PivotPixels + tip;
            // Pixels lie row by row: in a sprite 40 wide, (12, 5) is at 5 * 40 + 12 = 212.
            Assert.True(Tex.Pixels(sprite, out int w, out _)[(int)at.Y * w + (int)at.X].A > 0, sheet);
        }
    }
}
