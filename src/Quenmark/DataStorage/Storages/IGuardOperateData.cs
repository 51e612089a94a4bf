namespace Quenmark.DataStorage.Storages;

public interface IGuardOperateData
{
    bool CanOperateRead();

    bool CanOperateWrite();
}
