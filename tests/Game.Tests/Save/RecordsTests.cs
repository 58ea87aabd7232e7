using System.Reflection;
using System.Reflection.Emit;
using Tarnwel;
using Tarnwel.Engine;

namespace Game.Tests.Save;

/// <summary>The records that a party's file is made of.</summary>
public class RecordsTests
{
    [Fact]
    public void EveryFieldOfEveryRecordReachesTheFile()
    {
        var missing = new List<string>();
        foreach (var type in Records(typeof(SaveData), []))
        {
            string text = Json.Write(Activator.CreateInstance(type));
            missing.AddRange(type.GetFields(BindingFlags.Instance | BindingFlags.Public)
                .Where(f => !text.Contains($"\"{f.Name}\":"))
                .Select(f => $"{type.Name}.{f.Name}"));
        }
        Assert.Empty(missing);
    }

    /// <summary>
    /// Fields that are saved but not read back: the workshop chooses again which backpack it prints, and the oracle stands where
    /// its dunes do.
    /// </summary>
    static readonly string[] NEVER_READ = ["PackWorkshopSave.pack", "SandOracleSave.x"];

    /// <summary>What nobody reads back is lost with the save, however well it was written.</summary>
    [Fact]
    public void EveryFieldThatIsSavedIsReadBack()
    {
        var records = Records(typeof(SaveData), []).ToHashSet();
        // The records' fields that any code but their own constructors uses: under true where it writes them, else under false.
        var uses = typeof(World).Assembly.GetTypes().SelectMany(CompiledCode.Methods)
            .Where(method => method is not ConstructorInfo || !records.Contains(method.DeclaringType!))
            .SelectMany(CompiledCode.UsedMembers)
            .Where(step => step.Target is FieldInfo field && records.Contains(field.DeclaringType!))
            .ToLookup(step => step.Code == OpCodes.Stfld, step => step.Target);
        Assert.Equal(NEVER_READ,
            uses[true].Except(uses[false]).Select(field => $"{field.DeclaringType!.Name}.{field.Name}").Order());
    }

    [Fact]
    public void AnOldFileLeavesNewerFieldsAtTheirFirstValues()
    {
        // Only "placed" comes from this file; "gone" is a field that no record has any more.
        var party = Json.Read<SaveData>("""{"version":5,"rocket":{"placed":2},"gone":1}""");
        Assert.Equal((2, 3, 4), (party.rocket.placed, party.rocket.bodies, party.rocket.ribbons));
        Assert.Equal(120, party.hero.x);
        Assert.True(float.IsNaN(party.world.places.forestX));
    }

    [Fact]
    public void NaNIsStillNaNAfterReading()
    {
        var party = new SaveData { world = { places = { forestX = float.NaN, hiveX = 12.5f } } };
        var read = Json.Read<SaveData>(Json.Write(party)).world.places;
        Assert.True(float.IsNaN(read.forestX));
        Assert.Equal(12.5f, read.hiveX);
    }

    [Fact]
    public void WhatASecondPlayerCarriedGoesToTheBaseWhenHeLeaves()
    {
        var seated = new SecondSave { seated = true, hero = { energy = 40, planks = 2 } };
        var parked = seated.Parked();
        Assert.Equal((false, 40f, 2), (parked.seated, parked.baseGrams, parked.basePlanks));
        Assert.Same(parked, parked.Parked());
    }

    /// <param name="grams">−1 if the base keeps none for a second player.</param>
    [Theory]
    [InlineData("""{"world":{"secondGrams":12.5,"secondPlanks":3}}""", 12.5f, 3)]
    [InlineData("""{"world":{"day":4}}""", -1, 0)]
    [InlineData("", -1, 0)]
    public void TheSecondPlayersOldPurseMovesToTheBase(string json, float grams, int planks)
    {
        var second = new SecondSave();
        OldSecond.Into(json, second);
        Assert.Equal((grams, planks), (second.baseGrams, second.basePlanks));
    }

    /// <summary>Adds a record, and all records that its fields hold, to those found.</summary>
    static HashSet<Type> Records(Type type, HashSet<Type> found)
    {
        if (!type.Name.EndsWith("Save") && type != typeof(SaveData) || !found.Add(type)) return found;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            var inner = field.FieldType;
            Records(inner.IsGenericType ? inner.GetGenericArguments()[0] : inner.GetElementType() ?? inner, found);
        }
        return found;
    }
}
