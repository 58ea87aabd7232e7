/*
 * Checks the designer's history by what is in the saved file, not by what is on the screen. One
 * test makes 150 random edits from a fixed seed and compares the file before an edit, after it,
 * after Undo and after Redo. The other makes edits that come to nothing, and checks that they
 * neither become a step of their own nor cost the step that could be redone.
 */
using Tarnwel;

namespace Game.Tests.Tools.Backdrops;

/// <summary>A developer at the backdrop designer who edits at random.</summary>
public class ForgeUndoTests
{
    /// <summary>Pieces and groups as the file has them. A group that undo has left in the library isn't counted.</summary>
    static string Saved(int groups)
    {
        // New groups are expected at the end of the list, so the first ones are those known before
        // the edit.
        var data = ForgeData.Load();
        var pieces = data.scenes.Select(static scene => Json.Write(scene));
        return string.Join('\n', pieces.Concat(data.groups.Take(groups).Select(static group => Json.Write(group))));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void UndoTakesEachEditBackAndRedoBringsItAgain(int seed)
    {
        using var desk = new ForgeDesk();
        var random = new Random(seed);
        var scene = ForgeDesk.Scene;
        var groups = BackdropForge.I.Data.groups;
        var eye = desk.Party.World.ViewCamera(0);
        // Places a piece, or a copy of a group, by the same three calls as a drag: begin, move,
        // commit.
        void Place(string sheet, ForgeData.Group group)
        {
            scene.BeginPlace(sheet, group);
            scene.MovePlace(eye, new(random.Next(300, 1200), 300));
            scene.EndPlace(commit: true);
        }
        // A failure names an edit by its index here. Adding or moving one changes what each seed
        // plays.
        Action[] edits =
        [
            () => Place(random.Next(2) == 0 ? "pl_cliff" : "prop_boat", group: null),
            () => Place("pl_pipes", groups.Count > 0 ? groups[random.Next(groups.Count)] : null),
            () => scene.Group("скалы"),
            () => scene.SetProp(random.Next(2) == 0),
            () => scene.Order(1),
            () => scene.Paste(eye, new(random.Next(-300, 300), 0)),
            () => desk.Press(Key.Right),
            scene.Flip, scene.Ground, scene.Delete, scene.Ungroup,
        ];
        // Writes the scene first, so that the first comparison has a file to start from.
        scene.Save();
        for (int i = 0; i < 150; i++)
        {
            // A copy of a group, or a single piece, is chosen by its place in the scene. Now and then, all of them are.
            scene.SelectAll();
            // Four times out of five the selection is narrowed to one random piece. Otherwise
            // everything stays selected.
            if (scene.Selected.Count > 0 && random.Next(5) > 0)
            {
                var piece = scene.Selected[random.Next(scene.Selected.Count)];
                scene.SelectNone();
                scene.Focus(piece);
            }
            if (random.Next(4) == 0) scene.Copy();

            // Counted before the edit, so a group that this edit creates is left out of all four
            // comparisons.
            int known = groups.Count, edit = random.Next(edits.Length);
            string before = Saved(known);
            edits[edit]();
            // Moves by the arrow keys wait before they are saved. The greatest possible time ends
            // any such wait.
            scene.SaveNudges(double.MaxValue);
            string after = Saved(known);
            // An edit that changed nothing has no step, so Undo would take back an earlier edit
            // here.
            if (after == before) continue;
            scene.Undo();
            Assert.True(before == Saved(known), $"Undo of edit {edit} in step {i}");
            scene.Redo();
            Assert.True(after == Saved(known), $"Redo of edit {edit} in step {i}");
            desk.Party.Frames();
        }
        // Without a single group, the edits on groups would have proved nothing.
        Assert.NotEmpty(groups);
    }

    [Fact]
    public void WhatChangesNothingIsNoStepOfTheHistory()
    {
        using var desk = new ForgeDesk();
        desk.Choose("Галерея");
        desk.Drag(ForgeDesk.Tile("pl_cliff"), ForgeDesk.FREE);
        var scene = ForgeDesk.Scene;
        scene.Flip();
        // Neither changes the piece in the end: Ground finds it in place already, and the two
        // arrow keys cancel each other out.
        Action[] idle =
        [
            scene.Ground,
            () =>
            {
                desk.Press(Key.Right);
                desk.Press(Key.Left);
            },
        ];
        foreach (var act in idle)
        {
            // The last real step is the flip. Had the idle act become a step, Ctrl+Z would undo
            // that one and the piece would stay flipped.
            act();
            desk.Control(Key.Z);
            Assert.False(Assert.Single(ForgeDesk.Saved).flip);
            // Done again between undo and redo, where a new step would throw away the flip that
            // Ctrl+Y is to bring back. The piece ends up flipped, ready for the next round.
            act();
            desk.Control(Key.Y);
            Assert.True(Assert.Single(ForgeDesk.Saved).flip);
        }
    }
}
