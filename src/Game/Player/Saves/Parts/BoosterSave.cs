using Google.Protobuf.Collections;
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class BoosterSave : IBoosterSavesPart
{
    IList<int> IBoosterSavesPart.Unread => UnreadBoosters;

    public bool IsBoosterUnlocked(int boosterId) => UnlockedBoosters.Contains(boosterId);

    public bool IsBoosterFree(int boosterId) => FreeBoosters.Contains(boosterId);

    public void SetBoosterUnlocked(int boosterId, bool isUnlocked) => AddOrRemove(UnlockedBoosters, boosterId, isUnlocked);

    public void SetBoosterFree(int boosterId, bool isFree)
    {
        AddOrRemove(FreeBoosters, boosterId, isFree);
        if (!isFree)
            BoostersFreeOnce.Remove(boosterId);
    }

    public bool IsBoosterFreeOnce(int boosterId) => BoostersFreeOnce.Contains(boosterId);

    public void SetBoosterFreeOnce(int boosterId) => BoostersFreeOnce.Add(boosterId);

    public void DisableFreeBoosters()
    {
        FreeBoosters.Clear();
        BoostersFreeOnce.Clear();
    }

    private static void AddOrRemove(RepeatedField<int> boosters, int boosterId, bool add)
    {
        if (add)
            boosters.Add(boosterId);
        else
            boosters.Remove(boosterId);
    }
}
