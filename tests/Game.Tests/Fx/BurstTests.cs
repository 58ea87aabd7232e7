/*
 * Plays explosions, rubble, deaths and their smoke on a ViewStage, then counts or measures the
 * scene objects they leave. xUnit makes a new instance for each test case, so the constructor sets
 * up the static painter, lit material and world stage that the effects draw with, and Dispose runs
 * after each case. Body supplies the pictures that get broken or burnt, and Named finds effects by
 * their objects' names. Time passes through stage.Frames, so an effect has to be started before
 * the frames that are meant to show it.
 */
using System.Numerics;
using Game.Tests.Core;
using Tarnwel;

namespace Game.Tests.Fx;

/// <summary>Explosions, rubble and deaths on a small stage.</summary>
public sealed class BurstTests : IDisposable
{
    readonly ViewStage stage = new();

    public BurstTests()
    {
        Painter.I = new Painter(parent: null, null, Assets.Load<Material>("Materials/SpriteUnlit"));
        World.LitMaterial = Assets.Load<Material>("Materials/SpriteLit");
        World.I.Stage = new SceneObject("stage");
    }

    public void Dispose()
    {
        // The painter is static and would outlive this test, so it is let go before the stage.
        Painter.I = null;
        stage.Dispose();
    }

    /// <summary>
    /// An opaque picture, cut out of its sheet at (8, 4). It stands in the world on a point that is a quarter of its width from
    /// its left edge.
    /// </summary>
    static SpriteRenderer Body(float width, float height, Vector2 at, bool flip = false)
    {
        var sheet = new Texture(64, 64) { Name = "body" };
        // The whole sheet is opaque, also outside the cut-out, so a reader that strays over the
        // picture's edge finds ink there.
        sheet.Pixels.Fill(new(200, 100, 100));
        var r = new SceneObject("body") { Position = at }.Add<SpriteRenderer>();
        (r.Sprite, r.Material, r.FlipX) = (new(sheet, new(8, 4, width, height), new(0.25f, 0)), World.LitMaterial, flip);
        return r;
    }

    /// <summary>Number of objects whose names begin like this.</summary>
    static int Named(string name) =>
        Scenes.All<Component>().Where(c => c.Object.Name.StartsWith(name)).Select(c => c.Object).Distinct().Count();

    [Fact]
    public void RubbleLandsOnItsFloorAndGoesWithItsPictures()
    {
        var src = Body(20, 20, default).Sprite;
        Rubble.Burst(src, new(0, 12), order: 5, count: 6, up: 10, floor: 10);
        stage.Frames(45);
        var pieces = Scenes.All<SpriteRenderer>().Where(r => r.Object.Name == "piece").ToList();
        Assert.Equal(6, pieces.Count);
        Assert.All(pieces, r => Assert.InRange(r.Object.Position.Y, 10.5f, 13));
        stage.Frames(60);
        Assert.Equal(0, Named("Rubble"));
        // The pieces' pictures go with the rubble, but the sprite they were broken from still
        // belongs to the caller.
        Assert.True(src.Lives());
    }

    [Fact]
    public void ASlabBreaksWhenItLands()
    {
        Rubble.Slab(Body(20, 8, default).Sprite, new(40, 30), order: 5, flip: false, floor: 4);
        // Steps one frame at a time, to count in the very frame in which the slab breaks. If it
        // never breaks, the loop gives up after 60 frames and the count of six pieces fails.
        for (int i = 0; i < 60 && Named("Rubble") == 0; i++) stage.Frames(1);
        Assert.Equal(0, Scenes.All<SpriteRenderer>().Count(r => r.Object.Parent?.Name == "Slab" && r.Enabled));
        Assert.Equal(6, Scenes.All<SpriteRenderer>().Count(r => r.Object.Parent?.Name == "Rubble"));
        Assert.Equal(2, Scenes.All<ScrapeDust>().Length);
    }

    [Fact]
    public void BurstsOfEveryKindEnd()
    {
        var body = Body(30, 30, new(0, 5));
        // Kind, missing body and size repeat every 2, 3 and 5 rounds, so all their combinations
        // have occurred after 30.
        for (int i = 0; i < 40; i++)
        {
            var kind = i % 2 == 0 ? Boom.Kind.Machine : Boom.Kind.Creature;
            Boom.Spawn(new(0, i), kind, i % 3 == 0 ? null : body, tiny: i % 5 == 0);
        }
        new SceneObject("Blast").Add<Blast>().Init(default, nuke: true);
        RocketBlast.Play(default, onCreature: false, ground: true);
        stage.Frames(10 * 60);
        // Counts can't be negative, so a sum of 0 means that none is left. Names are compared from
        // their beginning, so "Blast" doesn't count a "RocketBlast" twice.
        Assert.Equal(0, Named("MachineBoom") + Named("CreatureBoom") + Named("Blast") + Named("RocketBlast") + Named("Rubble"));
    }

    /// <summary>An explosion's blink lasts little longer than one frame of a slow machine.</summary>
    [Fact]
    public void AnExplosionDazzlesAtTenFramesASecondToo()
    {
        var blast = new SceneObject("Blast").Add<Blast>();
        blast.Init(default);
        // Set after Init, so that the blast's first step is already a long one.
        Time.ForcedDelta = 0.1f;
        stage.Frames(1);
        float light = blast.Object.GetAll<Light2D>().Single().Intensity;
        Assert.True(light > Blast.BLAST.Light * Blast.BLAST.BlinkLight, $"{light}");
    }

    /// <summary>What throws things, by the name of the objects that fly. "prim" is all that the painter draws.</summary>
    static readonly Dictionary<string, Action> thrown = new()
    {
        ["piece"] = () => Rubble.Burst(Body(30, 20, default).Sprite, new(0, 20), order: 5, count: 40, spread: 150, floor: 0),
        ["flyer"] = () =>
        {
            var legs = Body(30, 20, default);
            Body(10, 10, new(0, 30)).Object.SetParent(legs.Object);
            for (int i = 0; i < 60; i++) Boom.Spawn(new(0, 10), Boom.Kind.Machine, legs);
        },
        ["prim"] = () => new SceneObject("Blast").Add<Blast>().Init(default),
        ["HeroBit"] = () => HeroScrap.Spawn(World.I, "HeroBit")
            .InitPiece(new(24, 20), Body(9, 9, default).Sprite, face: 1, fly: 42, spin: 0, rest: 4),
    };
    /// <summary>
    /// Only the names are handed to xUnit, which can show them as test cases; the test looks up the
    /// action itself.
    /// </summary>
    public static TheoryData<string> Thrown => [.. thrown.Keys];

    /// <summary>The water lies 22 pixels lower than the land.</summary>
    [Theory]
    [MemberData(nameof(Thrown))]
    public void WhatFliesFromABankOverAStraitFallsIntoTheWater(string name)
    {
        Water.Straits.Add(new(10, 400));
        thrown[name]();
        // Starts at the height of the land. If nothing gets past x 50 it stays 0, which is outside
        // the range below, so the test can't pass without a flight.
        float lowest = 0;
        for (int i = 0; i < 120; i++)
        {
            Painter.I.BeginFrame();
            stage.Frames(1);
            Painter.I.EndFrame();
            foreach (var thing in Scenes.Objects().Where(o => o.Name == name && o.ActiveInTree && o.Position.X > 50))
                lowest = Math.Min(lowest, thing.Position.Y);
        }
        // With the land at 0 the water lies at -22, so the lowest point must be between -27 and
        // -14.
        Assert.InRange(lowest, Water.Level - 5, Water.Level + 8);
    }

    /// <summary>The robot's wreck stays behind with its head on, so the burst must not throw a second head.</summary>
    [Fact]
    public void ABurstingRobotLosesItsLegsAndNotItsHead()
    {
        var legs = Body(30, 20, default);
        var head = Body(10, 10, new(0, 30));
        head.Object.SetParent(legs.Object);
        // Many bursts, so that a head which is only thrown now and then would show up.
        for (int i = 0; i < 60; i++) Boom.Spawn(new(0, 10), Boom.Kind.Machine, legs);
        var flung = Scenes.All<SpriteRenderer>().Where(r => r.Object.Name == "flyer").ToList();
        // Assert.All passes on an empty list, so something must have flown first. Legs and head
        // have sprites of their own, which tells them apart.
        Assert.NotEmpty(flung);
        Assert.All(flung, r => Assert.Equal(legs.Sprite, r.Sprite));
    }

    [Fact]
    public void OnlySoManyDeathsShowAtOnce()
    {
        var body = Body(20, 20, default);
        for (int i = 0; i < 20; i++) Demise.Play(body, (Harm)(i % 4), new(5, 5));
        Assert.Equal(18, Scenes.All<Demise>().Length);   // its MAX_LIVE
        stage.Frames(6 * 60);
        Assert.Empty(Scenes.All<Demise>());
        // The places of deaths that have ended must be free again, or this one would be refused.
        Demise.Play(body, Harm.Fire, default);
        Assert.Single(Scenes.All<Demise>());
    }

    [Fact]
    public void TheSmokeOfDeathsIsReadyInTheNextWorldToo()
    {
        // The second round begins after the first stage was discarded. Smoke fields remembered
        // from the old world would leave the new stage with fewer than twelve.
        for (int world = 0; world < 2; world++)
        {
            DemiseSmoke.Warm(farX: 1000);
            Assert.Equal(5 + 3 + 4, World.I.Stage.GetAll<WarlordSmoke>().Count());   // fields for coal, ash and blood
            World.I.Stage.Discard();
            World.I.Stage = new SceneObject("stage");
            stage.Frames(1);
        }
    }

    /// <summary>A field of smoke ends in a straight line, 110 pixels from its middle.</summary>
    [Fact]
    public void NewSmokeIsNotCutOffAtTheEdgeOfAnOldField()
    {
        foreach (float x in new[] { 0, 70 })
        {
            // Far longer than a puff's life of 2 seconds, so the first one is gone when the second
            // comes.
            stage.Frames(600);
            DemiseSmoke.Puff(DemiseSmoke.Kind.Coal, new(x, 5), r: 4, grow: 9, life: 2, alpha: 0.5f, rise: 30, drift: 0, order: 0);
        }
        // At 70 the new puff would be inside the old field, but only 40 pixels from its edge. The
        // one field must therefore stand around the new puff.
        Assert.Equal(70, Assert.Single(World.I.Stage.GetAll<WarlordSmoke>()).Object.Position.X);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APictureKnowsItsPlacesBothWays(bool flip)
    {
        var r = Body(20, 10, new(100, 50), flip);
        (r.Object.Angle, r.Object.Scale) = (30, new(2));
        // Starts empty, so the frame has to see to the room for the pixels itself.
        Color32[] buffer = [];
        var frame = new Demise.Frame(r, ref buffer);
        foreach (var px in new Vector2[] { new(8, 4), new(27.5f, 4.5f), new(13, 14) })
        {
            Assert.Equal(px.X, frame.Pixel(frame.World(px)).X, 0.01f);
            Assert.Equal(px.Y, frame.Pixel(frame.World(px)).Y, 0.01f);
        }
        // The picture's own point, 8 + 0.25 × 20 = 13 across and 4 up in the sheet, stays at the
        // object's position however it is turned, scaled or flipped.
        Assert.Equal(new(100, 50), frame.World(new(13, 4)));
        // The cut-out covers columns 8 to 27. Column 28 is filled in the sheet too, but isn't part
        // of the picture.
        Assert.False(frame.Opaque(28, 5));
        Assert.True(frame.Opaque(27, 5));
    }

    /// <summary>Of this piece of 32 × 32 pixels, only a scrap is opaque: 4 to 8 above its middle and 2 to 6 to the left of it.</summary>
    [Theory]
    [InlineData(0,   4)]
    [InlineData(90,  -6)]
    [InlineData(180, -8)]
    public void APieceTouchesTheGroundWithItsLowestOpaquePixel(float turn, float lowest)
    {
        var r = Body(40, 40, new(100, 50));
        r.Sprite.Texture.Pixels.Clear();
        // Fills columns 10 to 13 of rows 20 to 23. Seen from (16, 16), the middle of a 32-pixel
        // piece at the sheet's corner, that is -6 to -2 across and 4 to 8 up.
        for (int y = 20; y < 24; y++) r.Sprite.Texture.Pixels.Slice(64 * y + 10, 4).Fill(new(200, 100, 100));
        Color32[] buffer = [];
        // A quarter turn takes (x, y) to (-y, x), so the left edge at -6 becomes the lowest; a
        // half turn brings the top at 8 down to -8. The tolerance allows for about one pixel.
        Assert.Equal(lowest, new Demise.Frame(r, ref buffer).LowestInk(default, size: 32, turn / Maths.TO_DEGREES), 1.1f);
    }
}
