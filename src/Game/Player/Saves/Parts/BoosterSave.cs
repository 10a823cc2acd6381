using Google.Protobuf.Collections;
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class BoosterSave : IBoosterSavesPart
{
    IList<int> IBoosterSavesPart.Unread => UnreadBoosters;

    public bool IsBoosterUnlocked(int boosterId) => UnlockedBoosters.Contains(boosterId);

    public bool IsBoosterFree(int boosterId) => FreeBoosters.Contains(boosterId) || IsBoosterFreeOnce(boosterId);

    public void SetBoosterUnlocked(int boosterId, bool isUnlocked) => AddOrRemove(UnlockedBoosters, boosterId, isUnlocked);

    public void SetBoosterFree(int boosterId, bool isFree)
    {
        AddOrRemove(FreeBoosters, boosterId, isFree);
        if (!isFree)
            SetBoosterFreeOnce(boosterId, false);
    }

    public bool IsBoosterFreeOnce(int boosterId) => BoostersFreeOnce.Contains(boosterId);

    public void SetBoosterFreeOnce(int boosterId, bool isFree) => AddOrRemove(BoostersFreeOnce, boosterId, isFree);

    public void DisableFreeBoosters() => FreeBoosters.Clear();

    private static void AddOrRemove(RepeatedField<int> boosters, int boosterId, bool add)
    {
        if (add)
            boosters.Add(boosterId);
        else
            boosters.Remove(boosterId);
    }
}
